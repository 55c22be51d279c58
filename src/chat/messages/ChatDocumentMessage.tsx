/*
 * Shows a document as an icon in a bubble; a press downloads the file and then opens it. The busy
 * state spans both steps, draws the spinner and blocks a second press. A failure in either step
 * ends in a note and a toast.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { note } from '../../api/note';
import { showSomethingWrong } from '../../components/toast';
import { downloads } from '../../platform/downloads';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import { Bubble, type MessageProps } from './Bubble';
import { chatFile, getFilenameFromUrl } from './files';

const openFile = async (url: string) => {
  try {
    // The inner call runs first: what the download gives is what gets opened. When no name can be
    // read from the address, the file is called 'file'.
    await downloads.open(await downloads.fetch(url, getFilenameFromUrl(url) ?? 'file'));
  } catch (failure) {
    // The failure stops here, so the promise handed to `whileLoading` fulfils even when the
    // download breaks off.
    note('A document can not be opened', failure);
    showSomethingWrong();
  }
};

export const ChatDocumentMessage = (props: MessageProps) => {
  const { item, kind, isMyMessage, onLongPress } = props;
  const { t } = useTranslation();
  const [isLoading, whileLoading] = useBusy();
  const color = isMyMessage ? colors.white : colors.brown;

  const press = async () => {
    const url = chatFile(kind, item.file);
    // The check has to stand before the call: `openFile(url)` begins the download as soon as it is
    // evaluated, before `whileLoading` gets its promise.
    if (url && !isLoading) await whileLoading(openFile(url));
  };
  return (
    <Bubble {...props} style={{ width: isMyMessage ? 150 : 190 }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('chat.file')}
        aria-busy={isLoading}
        delayLongPress={500}
        style={styles.file}
        onPress={press}
        onLongPress={onLongPress}
      >
        <MaterialCommunityIcons name="file-document-outline" size={108} color={color} />
        {isLoading && <ActivityIndicator color={colors.yelow} style={styles.wait} />}
      </Pressable>
    </Bubble>
  );
};

const styles = StyleSheet.create({
  file: { alignItems: 'center' },
  wait: { position: 'absolute', bottom: 6 },
});
