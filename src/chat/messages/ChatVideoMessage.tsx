import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { FullScreen } from '../../components/FullScreen';
import { isSilenceKept } from '../../platform/silence';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { Bubble, type MessageProps } from './Bubble';
import { chatFile } from './files';

const Film = ({ uri }: { uri: string }) => {
  const player = useVideoPlayer(uri);
  // Starts the film only once it has loaded: before that a browser's player ignores `play`.
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') player.play();
  });
  // The package's types for browsers ask for a player class that the package doesn't export.
  return <VideoView player={player as never} contentFit="contain" style={styles.film} />;
};

/** The film plays in a layer over the conversation, so that the conversation stays as it is. */
export const ChatVideoMessage = (props: MessageProps) => {
  const { item, kind, onLongPress } = props;
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const film = chatFile(kind, item.file);
  return (
    <Bubble {...props} style={styles.bubble}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('history.play')}
        delayLongPress={500}
        style={styles.still}
        onPress={() => setOpen(!isSilenceKept())}
        onLongPress={onLongPress}
      >
        <Picture
          source={{ uri: chatFile(kind, item.video_thumb, 'video_thumb') }}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
        />
        <MaterialCommunityIcons name="play-circle" size={48} color={colors.white} />
      </Pressable>
      {isOpen && film && (
        <FullScreen label={t('history.play')} closesBySwipe={false} onClose={() => setOpen(false)}>
          <Film uri={film} />
        </FullScreen>
      )}
    </Bubble>
  );
};

const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 6, paddingTop: 6, gap: 4 },
  still: {
    width: 162,
    height: 162,
    borderRadius: 11,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  // In a browser a video has the film's own size unless the style sets one.
  film: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    backgroundColor: colors.black,
  },
});
