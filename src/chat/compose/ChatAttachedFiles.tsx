/*
 * Shows the waiting attachments as a strip of square tiles that scrolls sideways. An image fills
 * its tile, and anything else is drawn as a document with its name. Each tile carries a button
 * that takes its file out of the store, unless the parent has locked the strip. The files
 * themselves come from the parent, so a removed one disappears with the next list that is passed
 * in.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RoundButton } from '../../components/RoundButton';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { useAppDispatch } from '../../store/hooks';
import type { PendingAttachment } from '../records';
import { detach } from '../sending/files';

/**
 * The name keeps 18 free on its right, which with the tile's padding of 6 makes 24. That is about
 * where the remove button begins, which is 22 wide and sits 3 from the edge.
 */
const Document = ({ name }: { name?: string }) => (
  <View style={styles.document}>
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    <View style={styles.kind}>
      <MaterialCommunityIcons name="file" size={18} color={colors.red} />
      <Text style={styles.pdf}>PDF</Text>
    </View>
  </View>
);

type Props = {
  files: PendingAttachment[];
  /** Set during the upload: no file can be removed then. */
  isLocked: boolean;
};

/** The files that go with the next message. */
export const ChatAttachedFiles = ({ files, isLocked }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // With `handled`, a press on a remove button works at once while the keyboard is open. By
  // default the first press would only close the keyboard.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={styles.strip}
    >
      {files.map(attached => {
        // The whole entry is kept at hand because `detach` takes the entry and not just its file.
        // The file's `uri` is the tile's key, so it has to be unique within the strip.
        const { type, file } = attached;
        // The name may stand in either of two fields, or in neither. The remove button's label
        // then falls back to the general word for a file, so that it never reads "undefined".
        const name = file.filename ?? file.fileName;
        return (
          <View key={file.uri} style={styles.tile}>
            {type === 'image' ? (
              <Picture
                accessibilityLabel={name}
                source={{ uri: file.uri }}
                style={StyleSheet.absoluteFill}
              />
            ) : (
              <Document name={name} />
            )}
            {!isLocked && (
              <View style={styles.remove}>
                <RoundButton
                  label={`${t('button.remove')}: ${name ?? t('chat.file')}`}
                  size={22}
                  onPress={() => dispatch(detach(attached))}
                >
                  <MaterialCommunityIcons name="window-close" size={15} color={colors.white} />
                </RoundButton>
              </View>
            )}
          </View>
        );
      })}
    </ScrollView>
  );
};

/**
 * The tile hides what goes beyond it, which gives the image its rounded corners. For the same
 * reason the remove button has to lie inside the tile, since a part that stuck out would be cut
 * off.
 */
const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 10, paddingTop: 8 },
  tile: {
    width: 80,
    height: 80,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  document: { flex: 1, padding: 6, justifyContent: 'space-between' },
  name: { fontSize: 12, paddingRight: 18, color: colors.brown },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  pdf: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.red },
  remove: { position: 'absolute', top: 3, right: 3 },
});
