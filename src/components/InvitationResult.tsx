/*
 * Shows the outcome of sending invitations in a modal: first those delivered, then those refused,
 * with the reason if one is known. `InvitationResult` splits the results between two `Section`s,
 * and one without entries vanishes together with its heading. The modal and the button at the
 * bottom close through the same callback.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { AppModal, type AppModalProps } from './AppModal';
import { Button } from './Button';
import { SectionTitle } from './SectionTitle';
import { Text } from './Text';

export type InvitationResultEntry = {
  /** The phone number or e-mail address that was invited. */
  contact: string;
  /** 200, or the reason why the invitation was refused. */
  reason?: number;
  /** The team or hunt that the invitation is for. */
  team: string;
};

export type InvitationResults = {
  success: InvitationResultEntry[];
  failure: InvitationResultEntry[];
};

/**
 * `isDelivered` picks the check mark or the cross, and suppresses the reason.
 */
type SectionProps = { title: string; entries: InvitationResultEntry[]; isDelivered?: boolean };

const Section = ({ title, entries, isDelivered = false }: SectionProps) => {
  // Has to stay above the early return, since hooks must run on each render, also when the entries
  // are gone.
  const { fromBackend } = useTranslation();
  if (entries.length === 0) return null;
  // A reason is turned into a translation key: 404 looks up `manageHunters.error.404`. A refusal
  // without a reason, or with 0, shows just the contact and the cross.
  return (
    <>
      <SectionTitle style={styles.title}>{title}</SectionTitle>
      {entries.map(({ contact, reason }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one may have been invited twice
        <View key={place} style={styles.row}>
          <View style={{ flex: 1 }}>
            <Text style={styles.contact}>{contact}</Text>
            {!isDelivered && reason ? (
              <Text style={styles.reason}>{fromBackend(`manageHunters.error.${reason}`)}</Text>
            ) : null}
          </View>
          <MaterialCommunityIcons
            name={isDelivered ? 'check' : 'close'}
            size={24}
            color={isDelivered ? colors.green3 : colors.grey}
          />
        </View>
      ))}
    </>
  );
};

/**
 * `label` and `onClose` are left out because they are set here, from the results and from
 * `onClosePress`.
 */
type Props = Omit<AppModalProps, 'label' | 'onClose'> & {
  invitationResults: InvitationResults;
  onClosePress: () => void;
};

/** Lists who of the invited people has got the invitation, and why the others have not. */
export const InvitationResult = ({
  invitationResults: { success, failure },
  onClosePress,
  ...modal
}: Props) => {
  const { t } = useTranslation();
  // Limits the card to the window: at a height of 800 it gets at most 660. A longer list scrolls,
  // while the button stays in sight below it.
  const { height } = useWindowDimensions();
  // The label names the modal by its first section: one delivered invitation is enough for the
  // success wording, even if others were refused.
  return (
    <AppModal
      label={t(success.length ? 'manageHunters.invitationSended' : 'manageHunters.unableToDeliver')}
      onClose={onClosePress}
      {...modal}
    >
      <View style={[styles.card, { maxHeight: height - 140 }]}>
        <ScrollView contentContainerStyle={styles.content}>
          <Section title={t('manageHunters.invitationSended')} entries={success} isDelivered />
          <Section title={t('manageHunters.unableToDeliver')} entries={failure} />
        </ScrollView>
        <Button onPress={onClosePress}>{t('button.ok')}</Button>
      </View>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 20,
    padding: 20,
    borderRadius: 10,
    backgroundColor: colors['light-grey2'],
  },
  content: { gap: 8 },
  title: { marginTop: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  contact: { fontSize: 16, color: colors.black },
  reason: { marginTop: 2, fontSize: 15, color: colors.textLight },
});
