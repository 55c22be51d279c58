/*
 * Lists people in a dialog that is headed by the translated kind. It neither filters nor loads:
 * the caller hands in the people who belong to `type`, and they are drawn in the order given. An
 * empty list is replaced by a short text, so the dialog has a body in both cases.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppModal, type AppModalProps } from '../../components/AppModal';
import { getImageSource } from '../../components/avatars';
import { CloseButton } from '../../components/CloseButton';
import { Participant } from '../../components/Participant';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { type HuntInviteeRecord, type HuntMemberRecord, type HuntRecord, keyOf } from '../records';

export type PeopleKind = 'accepted' | 'declined' | 'pending';

type Props = Pick<AppModalProps, 'isVisible'> & {
  /**
   * Serves only as the translation key for the title and the dialog's label; it doesn't influence
   * who is listed.
   */
  type: PeopleKind;
  members: (HuntMemberRecord | HuntInviteeRecord)[];
  /**
   * Only its `user_id` is read, to mark the leader if he is among the members.
   */
  hunt: HuntRecord;
  onClose: () => void;
};

/** Who has accepted, declined or not answered yet. */
export const HuntMembersModal = ({ type, members, hunt, onClose, ...modal }: Props) => {
  const { t } = useTranslation();
  // Limits the list to the window's height less 250: in a window 800 high it grows to 550 at most
  // and scrolls beyond that, while a short list takes just the room it needs. The hook draws the
  // dialog anew when the window changes its size.
  const { height } = useWindowDimensions();
  return (
    <AppModal label={t(type)} onClose={onClose} {...modal}>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          {t(type)}
        </Text>
        <CloseButton style={styles.close} onPress={onClose} />
        {members.length > 0 ? (
          <ScrollView style={{ maxHeight: height - 250 }} contentContainerStyle={styles.list}>
            {members.map(member => (
              <Participant
                key={keyOf(member)}
                showName
                name={member.name}
                imageSource={getImageSource(member)}
                isLeader={member.user_id === hunt.user_id}
              />
            ))}
          </ScrollView>
        ) : (
          <Text style={styles.nobody}>{t('hunt.noMembers')}</Text>
        )}
      </View>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16, padding: 20, borderRadius: 14, backgroundColor: colors.white },
  close: { position: 'absolute', top: 6, right: 6 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 19, textAlign: 'center', color: colors.brown },
  // The leader's crown stands above his row.
  list: { paddingTop: 8, gap: 6 },
  nobody: { fontSize: 17, textAlign: 'center', paddingVertical: 12, color: colors.brown },
});
