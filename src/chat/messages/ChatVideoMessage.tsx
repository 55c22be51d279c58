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
  // A browser's player plays nothing before it has loaded.
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') player.play();
  });
  // The package's types for browsers know only a player class that it does not hand out.
  return <VideoView player={player as never} contentFit="contain" style={styles.film} />;
};

/** Its film plays over the conversation: what stands in the text field stays. */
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
  // A browser's video keeps its own size unless it is given one.
  film: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    backgroundColor: colors.black,
  },
});
