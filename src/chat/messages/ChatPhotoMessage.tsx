/*
 * Shows a photo message as a square preview with the time laid over its lower edge, and opens a
 * viewer on a press. It uses `Frame` directly instead of `Bubble`, because the picture takes the
 * place of the coloured bubble and its padding.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PhotoViewer } from '../../components/photos/PhotoViewer';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { Footer, Frame, type MessageProps } from './Bubble';
import { chatFile } from './files';

/** Shows a small picture. The whole photo is fetched only when the user opens it. */
export const ChatPhotoMessage = (props: MessageProps) => {
  const { item, kind, onLongPress } = props;
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // The address of the full photo, used only by the viewer; the preview asks `chatFile` for the
  // 'thumbs' variant. Without an address a press still sets `isOpen`, but no viewer appears.
  const photo = chatFile(kind, item.file);
  return (
    <Frame {...props}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('chat.picture')}
        delayLongPress={500}
        style={styles.photo}
        onPress={() => setOpen(true)}
        onLongPress={onLongPress}
      >
        <Picture
          source={{ uri: chatFile(kind, item.file, 'thumbs') }}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.foot}>
          <Footer {...props} color={colors.white} />
        </View>
      </Pressable>
      {isOpen && photo && (
        <PhotoViewer
          label={t('chat.picture')}
          photos={[photo]}
          first={0}
          onClose={() => setOpen(false)}
        />
      )}
    </Frame>
  );
};

/**
 * The preview fills its parent absolutely and so adds no height: the square needs its fixed size,
 * and `flex-end` puts the footer at the bottom.
 */
const styles = StyleSheet.create({
  photo: {
    width: 162,
    height: 162,
    borderRadius: 16,
    overflow: 'hidden',
    justifyContent: 'flex-end',
    backgroundColor: colors.lightGrey3,
  },
  foot: { paddingVertical: 4, paddingHorizontal: 9, backgroundColor: 'rgba(0,0,0,0.35)' },
});
