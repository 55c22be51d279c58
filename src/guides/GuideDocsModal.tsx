/*
 * Draws a dialog with a hint, a button that opens the documentation and a button that only closes.
 * Both ways out end in `close`, which saves a user setting and lowers a flag in the store. The
 * component keeps no state of its own and draws whenever it is mounted, so the condition for
 * showing it lies with its parent.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { updateUserSetting } from '../account/actions';
import { setShowGuideDocsModal } from '../account/setters';
import { Button } from '../components/Button';
import { CloseButton } from '../components/CloseButton';
import { followLink } from '../components/followLink';
import { Text } from '../components/Text';
import { buildSetting } from '../platform/buildSetting';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { useAppDispatch } from '../store/hooks';

/** Tells a user of some days, once, where to read more. */
export const GuideDocsModal = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The dialog closes without waiting for the backend. Should the backend not hear of it, the
  // dialog comes again at the next start.
  const close = () => {
    dispatch(updateUserSetting('showed_guide_popup', 1));
    // Both dispatches are needed: the setting is for later starts, this flag for the dialog that
    // is open now.
    dispatch(setShowGuideDocsModal(false));
  };
  const read = () => {
    // The page opens first, within the press: later a browser would take it for an advertisement.
    followLink({ type: 'url', value: buildSetting('DOCS_URL') });
    // Following the link counts as having seen the dialog, just as closing it does.
    close();
  };
  // One string serves as the dialog's spoken label and as its visible heading, so the two cannot
  // drift apart.
  const title = t('help.docs.title');
  return (
    <View style={styles.shade}>
      <View role="dialog" aria-label={title} style={styles.card}>
        <CloseButton onPress={close} />
        <MaterialCommunityIcons name="lightbulb-on-outline" size={70} color="#FFE089" />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{t('help.docs.description')}</Text>
        <Button accessibilityLabel={t('button.learnMore')} onPress={read}>
          <View style={styles.label}>
            <Text style={styles.labelText}>{t('button.learnMore')}</Text>
            <MaterialCommunityIcons name="open-in-new" size={18} color={colors.white} />
          </View>
        </Button>
      </View>
    </View>
  );
};

/**
 * The shade covers the parent and the card grows to at most 400 points: on a screen 360 wide, the
 * padding of 20 on either side leaves it 320.
 */
const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  card: {
    width: '100%',
    maxWidth: 400,
    alignItems: 'center',
    gap: 14,
    padding: 20,
    paddingTop: 8,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, lineHeight: 23, textAlign: 'center', color: colors.brown },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  labelText: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.white },
});
