/*
 * Offers a link in two rows. The first puts it on the clipboard and shows the result in its icon,
 * the second passes it to a share setting together with the optional title and callback.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkSetting } from '../../components/LinkSetting';
import { RowPress } from '../../components/RowPress';
import { band } from '../../components/SettingBand';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type Props = {
  link: string;
  /** Title of the share sheet. */
  title?: string;
  onCopy?: () => void;
  onShare?: (activityType: string) => void;
};

/** Rows to copy a link or to share it. */
export const LinkRows = ({ link, title, onCopy, onShare }: Props) => {
  const { t } = useTranslation();
  const [isCopied, setCopied] = useState(false);
  const copy = async () => {
    // A rejected clipboard call counts as not copied, so the press handler doesn't throw and the
    // icon goes back to, or stays, the copy symbol.
    setCopied(await setStringAsync(link).catch(() => false));
    // Called after every attempt, whether or not the link reached the clipboard, so it tells of
    // the press and not of a success.
    onCopy?.();
  };
  return (
    <View style={styles.rows}>
      <ShadowWrapper>
        <RowPress
          accessibilityLabel={t('button.copy')}
          style={[band.row, styles.row]}
          onPress={copy}
        >
          <MaterialCommunityIcons
            name={isCopied ? 'check' : 'content-copy'}
            size={24}
            color={isCopied ? colors.green3 : colors.yelow}
          />
          <Text style={band.label}>{t('button.copy')}</Text>
        </RowPress>
      </ShadowWrapper>
      <LinkSetting
        type="share"
        value={link}
        label={t('button.share')}
        containerStyle={styles.row}
        {...{ title, onShare }}
      >
        <MaterialCommunityIcons
          name="share-variant"
          size={24}
          color={colors.yelow}
          style={{ marginRight: 14 }}
        />
      </LinkSetting>
    </View>
  );
};

/**
 * `row` stands after `band.row` in the style array of the copy row, so its height, alignment and
 * gap win.
 */
const styles = StyleSheet.create({
  rows: { gap: 10, width: '100%' },
  row: { minHeight: 58, justifyContent: 'flex-start', gap: 14 },
});
