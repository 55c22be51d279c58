/*
 * Offers a switch for the user's own position and one for each dog in the notification. A switch
 * sends its target to the backend, and a success is remembered in the state of the row. That list
 * decides which switches show as done and, once nothing is left to share, has the notification
 * dismissed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SentRow } from '../../components/CheckRow';
import { SectionTitle } from '../../components/SectionTitle';
import { Text } from '../../components/Text';
import { showFailure } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { type SharingTarget, sharePosition } from '../../tracking/sharing';
import { huntSharingIn } from '../contents';
import type { RowProps } from '../list/row';
import { RowCard } from './RowCard';

/**
 * Asks a hunter to share his own and his dogs' positions with his team. The notification goes once all are
 * shared.
 */
export const NotificationHuntSharing = (row: RowProps) => {
  const { data, onDismiss } = row;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { user, devices = [] } = huntSharingIn(data);
  /** Kept here, as the switches are gone while the notification is folded. */
  const [shared, setShared] = useState<SharingTarget[]>([]);
  // Both fields must agree. The user is shared as `{ user_id: 7 }` and a dog as `{ id: 7 }`; the
  // field that a target lacks is undefined, so the two aren't taken for each other even with the
  // same number.
  const isShared = ({ id, user_id }: SharingTarget) =>
    shared.some(target => target.id === id && target.user_id === user_id);
  // What the notification doesn't ask for counts as done: without a `user` only the dogs matter,
  // and `every` holds for an empty list. With a user and two dogs, three successful shares are
  // needed.
  const isAllShared = (!user || isShared({ user_id: user })) && devices.every(isShared);
  useOnChange(isAllShared, isComplete => {
    if (isComplete) onDismiss(data);
  });
  const share = async (target: SharingTarget) => {
    const isDone = await dispatch(sharePosition(target, true));
    // The list is extended from its latest value, not from `shared` as this render saw it. Two
    // switches may be under way at once, and the later answer would otherwise wipe out the earlier
    // one. A failure adds nothing, so the target can still be sent.
    if (isDone) setShared(others => [...others, target]);
    else showFailure('errorScreen.somethingWentWrong', { title: 'sharePosition' });
    // The switch gets the outcome too, as the result of its `send`.
    return isDone;
  };
  return (
    <RowCard
      row={row}
      title={t('hunt.sharingOff')}
      lines={<Text style={styles.line}>{t('hunt.enableSharing')}</Text>}
    >
      {user ? (
        <View style={styles.group}>
          <SectionTitle>{t('hunt.enableYourSharing')}</SectionTitle>
          <SentRow
            label={t('sharePosition')}
            isDone={isShared({ user_id: user })}
            send={() => share({ user_id: user })}
          />
        </View>
      ) : null}
      {devices.length > 0 && (
        <View style={styles.group}>
          <SectionTitle>{t('hunt.enableDogsSharing')}</SectionTitle>
          {devices.map(({ id, name }) => (
            <SentRow key={id} label={name} isDone={isShared({ id })} send={() => share({ id })} />
          ))}
        </View>
      )}
    </RowCard>
  );
};

const styles = StyleSheet.create({
  line: { fontSize: 15, color: colors.brown },
  group: { gap: 8 },
});
