import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Verdict } from '../api/backendOutcome';
import { colors } from '../resources/colors';
import type { TextKey } from '../resources/i18n';
import { useTimezoneServer } from '../resources/timezones';
import { useMounted } from '../resources/utils/hooks';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';
import { NotificationDetails } from './NotificationDetails';
import { ShadowWrapper } from './ShadowWrapper';
import { hideToast, showFailure } from './toast';

type Answer = { label: string; send: Step<Promise<Verdict>> };

type Props = Pick<
  ComponentProps<typeof NotificationDetails>,
  'imageSource' | 'title' | 'subTitle'
> & {
  /** The time of the request, as the backend writes it. */
  created?: string | null;
  no: Answer;
  yes: Answer;
  /**
   * Gives true when the request needs no answer any more, even if the reply to it got lost. Reads
   * all requests again, so that the card of an answered one disappears.
   */
  isSettled: Step<Promise<boolean>>;
  failure: TextKey;
};

/** A request that the user answers once, with yes or no. */
export const RequestCard = ({ created, no, yes, isSettled, failure, ...who }: Props) => {
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const { isFocused } = useNavigation();
  /** The label of the answer that is on its way. */
  const [given, setGiven] = useState<string>();
  const answer = async ({ label, send }: Answer) => {
    if (given) return;
    hideToast();
    setGiven(label);
    const isTaken = await dispatch(send);
    const isOver = await dispatch(isSettled);
    setGiven(undefined);
    if (isTaken || (isOver && isTaken === undefined)) return;
    const reason = isOver ? 'invitations.noLongerCounts' : failure;
    showFailure(reason, { about: isMounted() && isFocused() ? undefined : who.title });
  };
  return (
    <ShadowWrapper viewStyle={styles.card}>
      <NotificationDetails
        {...who}
        bodyText={useTimezoneServer(created, 'lll') ?? ''}
        buttons={[no, yes].map(choice => ({
          label: choice.label,
          callback: () => answer(choice),
          isLoading: given === choice.label,
        }))}
      />
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 14, backgroundColor: colors.white },
});
