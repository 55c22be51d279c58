import type { ComponentProps } from 'react';
import type { Verdict } from '../../api/backendOutcome';
import { Button } from '../../components/Button';
import { NotificationDetails } from '../../components/NotificationDetails';
import { type TextKey, useTranslation } from '../../resources/i18n';
import type { MainParams } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { answer, goTo, noteAction } from '../actions';
import type { RowProps } from '../list/row';
import { Box } from './Box';
import { RowCard } from './RowCard';

type Choice = {
  send: Step<Promise<Verdict>>;
  /** The name of this choice in the activity log. */
  action: string;
};

type Props = Omit<ComponentProps<typeof NotificationDetails>, 'buttons'> & {
  row: RowProps;
  subject: TextKey;
  /** Missing when the backend has not told which request there is to answer. */
  choices?: { no: Choice; yes: Choice; isSettled: Step<Promise<boolean>> };
  /** The screen with all requests that wait for an answer. */
  more: { screen: keyof MainParams; action: string };
};

/** A notification that the user answers with yes or no. */
export const Invitation = ({ row, subject, choices, more, ...details }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const choose = ({ send, action }: Choice, isSettled: Step<Promise<boolean>>) => {
    row.onPress(0);
    dispatch(answer(row.data, { send, isSettled, subject }));
    dispatch(noteAction(action));
  };
  const buttons = choices && [
    { label: t('button.decline'), callback: () => choose(choices.no, choices.isSettled) },
    { label: t('button.accept'), callback: () => choose(choices.yes, choices.isSettled) },
  ];
  return (
    <RowCard row={row} title={t(subject)}>
      <Box>
        <NotificationDetails {...details} buttons={buttons} />
      </Box>
      <Button onPress={() => dispatch(goTo(more.screen, more.action))}>
        {t('button.showMore')}
      </Button>
    </RowCard>
  );
};
