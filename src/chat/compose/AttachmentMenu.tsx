/*
 * Offers two ways to add something to a message: a file from the device or a photo. Either row
 * first closes the menu through the parent's callback. The file is then picked, checked and
 * attached by a dispatched step, whereas the photo row only opens the gallery panel, where the
 * choice is made.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { showFailure } from '../../components/toast';
import { BottomPanelGalleryPhotos } from '../../map/managers';
import { pickFile } from '../../platform/pickFile';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import type { Conversation } from '../records';
import { attach } from '../sending/files';

const KINDS = ['application/pdf', 'audio/*', 'video/*', 'image/*'];
/**
 * In decimal bytes, thus 15 MB. A file of exactly this size still passes, as only larger ones are
 * refused.
 */
const LARGEST_BYTES = 15_000_000;

/**
 * Takes the conversation first and returns the step to dispatch. The file therefore goes to the
 * conversation in which the picker was opened.
 */
const chooseDocument =
  (to: Conversation): Step<Promise<void>> =>
  async dispatch => {
    // A picker that fails is treated like one that returns nothing: the step ends without a
    // message.
    const picked = await pickFile(KINDS).catch(() => undefined);
    if (!picked) return;
    // A file whose size isn't given counts as 0 and so passes the check below.
    const { uri, name: filename, type, size = 0 } = picked;
    if (size > LARGEST_BYTES) return showFailure('documentsPermission.sizeError', { lasts: 3500 });
    // A missing or empty type is replaced, so that the attachment has one in any case.
    const file = { uri, filename, type: type || 'application/pdf' };
    await dispatch(attach({ type: 'document', to, file }));
  };

type RowProps = { icon: 'paperclip' | 'camera'; label: string; onPress: () => void };

const Row = ({ icon, label, onPress }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.row}
    onPress={onPress}
  >
    <MaterialCommunityIcons name={icon} size={24} color={colors.yelow} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

/** The menu for files and photos. It opens above its button, to which the menu's tip points. */
export const AttachmentMenu = ({ to, onClose }: { to: Conversation; onClose: () => void }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const handleChooseFile = () => {
    // Closing can remove this component, but the dispatched step doesn't depend on it and goes on.
    onClose();
    dispatch(chooseDocument(to));
  };
  const handleAttachPhoto = () => {
    onClose();
    // The panel is reached through a shared manager and not through props, as it isn't a child of
    // this menu.
    BottomPanelGalleryPhotos.open();
  };
  return (
    <View style={styles.menu}>
      <Row icon="paperclip" label={t('chat.file')} onPress={handleChooseFile} />
      <Row icon="camera" label={t('chat.picture')} onPress={handleAttachPhoto} />
      <View style={styles.tip} />
    </View>
  );
};

/**
 * The tip is a square of 14 turned by 45 degrees. Its centre lies 1 above the menu's lower edge
 * and its corner about 9.9 from the centre, so roughly 9 of it show below the menu.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: 48,
    bottom: '100%',
    borderRadius: 12,
    backgroundColor: colors.white,
    boxShadow: '0 2px 12px rgba(0,0,0,0.2)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minWidth: 150,
    minHeight: 50,
    paddingHorizontal: 16,
  },
  label: { fontSize: 16, color: colors.brown },
  tip: {
    position: 'absolute',
    right: 24,
    bottom: -6,
    width: 14,
    height: 14,
    transform: [{ rotate: '45deg' }],
    backgroundColor: colors.white,
  },
});
