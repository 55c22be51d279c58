import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import type { TextKey } from '../resources/i18n';
import { useTimezoneServer } from '../resources/timezones';
import { useMounted } from '../resources/utils/hooks';
import { NotificationDetails } from './NotificationDetails';
import { ShadowWrapper } from './ShadowWrapper';
import { hideToast, showFailure } from './toast';

type Answer = {
  label: string;
  /** Fetches the requests anew, too: the card goes with its request, also when only a reply was lost. */
  send: () => Promise<boolean>;
};

type Props = Pick<
  ComponentProps<typeof NotificationDetails>,
  'imageSource' | 'title' | 'subTitle'
> & {
  /** As the backend writes it. */
  created?: string | null;
  no: Answer;
  yes: Answer;
  failure: TextKey;
};

/** Somebody asks the user for a yes or a no, and gets one of them once. */
export const RequestCard = ({ created, no, yes, failure, ...who }: Props) => {
  const isMounted = useMounted();
  /** The label of the answer that is on its way. */
  const [given, setGiven] = useState<string>();
  const answer = async ({ label, send }: Answer) => {
    if (given) return;
    hideToast();
    setGiven(label);
    const isDone = await send();
    if (!isMounted()) return;
    setGiven(undefined);
    if (!isDone) showFailure(failure);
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
