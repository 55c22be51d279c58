/*
 * Draws a counter for each kind of answer to the hunt's invitations and opens the names behind it.
 * The lists are worked out from `useHuntPeople` on every render, and both the number and the
 * modal's content come from them. A press puts one list with its kind into `shown`, which is the
 * modal's content and its switch in one: closing clears it and unmounts the modal.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { card } from '../../components/Section';
import { SectionTitle } from '../../components/SectionTitle';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { HuntInviteeRecord, HuntRecord } from '../records';
import { useHuntPeople } from '../shownHunt';
import { HuntMembersModal, type PeopleKind } from './HuntMembersModal';

/** Who comes, and who has not answered; a press tells their names. */
export const InviteCounters = ({ hunt }: { hunt: HuntRecord }) => {
  const { t } = useTranslation();
  const { members, declined, pending } = useHuntPeople(hunt.id);
  // Holds the list as it was at the press. The counters follow later changes of the people, the
  // open modal keeps its names until it is opened again.
  const [shown, setShown] = useState<{ type: PeopleKind; members: HuntInviteeRecord[] }>();
  // The order of the keys is the order of the counters, and each key is also the translation key
  // of its label. The leader isn't counted as accepted: members 2, 7 and 9 with leader 2 make a
  // count of 2.
  const lists: Record<PeopleKind, HuntInviteeRecord[]> = {
    accepted: members.filter(({ user_id }) => user_id !== hunt.user_id),
    declined,
    pending,
  };
  return (
    <View style={{ gap: 4 }}>
      <SectionTitle>{t('hunt.sections.invites')}</SectionTitle>
      <View style={styles.counters}>
        {(Object.keys(lists) as PeopleKind[]).map(type => (
          <Pressable
            key={type}
            accessibilityRole="button"
            accessibilityLabel={`${t(type)}: ${lists[type].length}`}
            style={[card, styles.counter]}
            onPress={() => setShown({ type, members: lists[type] })}
          >
            <Text style={styles.count}>{lists[type].length}</Text>
            <FittedText style={styles.kind}>{t(type)}</FittedText>
          </Pressable>
        ))}
      </View>
      {shown && (
        <HuntMembersModal isVisible {...shown} hunt={hunt} onClose={() => setShown(undefined)} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  counters: { flexDirection: 'row', gap: 8 },
  counter: { flex: 1, alignItems: 'center', minHeight: 72, paddingHorizontal: 2 },
  count: { fontFamily: 'Roboto-Bold', fontSize: 24, color: colors.brown },
  kind: { fontSize: 14, lineHeight: 18, textAlign: 'center', color: colors.brown },
});
