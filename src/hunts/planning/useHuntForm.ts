import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ask } from '../../components/ConfirmationModalNew';
import { useForm } from '../../components/form/useForm';
import { useGiveWay } from '../../components/form/useGiveWay';
import type { InvitationResults } from '../../components/InvitationResult';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useParams, usePicked } from '../../resources/navigation';
import { useConstant, useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { tellUndelivered } from '../../teams/invitations';
import type { HuntRecord } from '../records';
import { activeTeamId$ } from '../selectors';
import type { HuntGroundOption } from './grounds';
import { type HuntForm, saveHunt } from './saveHunt';
import { firstTimes, startAt } from './times';
import { useGrounds } from './useGrounds';

/** Which hunt the form is for: an existing one, or a new one, perhaps for a day of the calendar. */
export type ShownHunt = { huntId?: number; selectedDate?: string };

type Options = {
  shown: ShownHunt;
  /** The hunt to change; missing for a new one. */
  hunt?: HuntRecord;
  /** Puts another hunt's form on the same screen. */
  show: (other: ShownHunt) => void;
};

/** What the form holds, and what can be done with it. */
export const useHuntForm = ({ shown, hunt, show }: Options) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const { huntId, selectedDate } = useParams<'HuntCreate'>();
  const activeTeam = useAppSelector(activeTeamId$);
  const [results, setResults] = useState<InvitationResults>();

  const start = useConstant<HuntForm>(() => ({
    ground: hunt && { id: hunt.geofence_id ?? 0, name: hunt.name, team_id: hunt.team_id },
    ...firstTimes(hunt, shown.selectedDate),
    description: hunt?.description ?? '',
    isPublic: hunt?.public === 1,
    invitees: [],
    progress: { huntId: shown.huntId },
  }));
  const form = useForm({
    start,
    rules: { description: [] },
    keptAs: ['HuntCreate', shown],
    send: (values, note) => dispatch(saveHunt(values, note)),
    isDone: ({ isDone }) => isDone,
    onAnswer: ({ isDone, invitations }) => {
      if (invitations) setResults(invitations);
      else if (isDone) goBack();
      else showFailure('errorScreen.somethingWentWrong');
    },
    onMissed: ({ invitations }) => invitations && tellUndelivered(invitations),
  });
  const { values, change } = form;
  /** A form that was kept may be opened again when its hunt should have begun. */
  const renewStart = useFn(() => {
    const isNew = !hunt && !values.progress.huntId;
    if (isNew && form.isChanged && values.start < new Date()) change(startAt(new Date(), values));
  });
  useEffect(() => renewStart(), [renewStart]);

  useGiveWay({ form, shown, wanted: { huntId, selectedDate }, show });
  usePicked('invitesParam', invitees => change({ invitees }));
  const isMeant = ({ id, team_id }: HuntGroundOption) =>
    hunt ? id === hunt.geofence_id : team_id === activeTeam;
  const grounds = useGrounds({
    chosen: values.ground,
    isNew: !hunt,
    onLoaded: options => {
      if (hunt || !values.ground) form.rebase({ ...start, ground: options.find(isMeant) });
    },
  });

  return {
    form,
    grounds,
    /** A hunt that exists, or may exist after a lost answer, keeps its ground. */
    hasFixedGround: Boolean(values.progress.huntId || values.progress.isUnsure),
    setStart: (date: Date) => change(startAt(date, values)),

    switchPublic: async () => {
      if (form.isBusy) return;
      change({ isPublic: !values.isPublic });
      if (!values.isPublic || !hunt) return;
      const isSure = await ask({
        label: t('hunt.public.notPublicTitle'),
        messages: [{ message: t('hunt.public.notPublicDescription') }],
        confirmText: t('yes'),
        cancelText: t('no'),
      });
      if (!isSure) change({ isPublic: true });
    },

    save: () => {
      if (values.ground) form.submit();
      else ask({ label: t('hunt.error.huntingGround'), confirmText: t('ok') });
    },

    results,
    /** Whoever got no answer stays in the form for another try. */
    closeResults: () => {
      setResults(undefined);
      if (values.invitees.length === 0) goBack();
    },

    leave: async () => {
      if (await form.mayLeave()) goBack();
    },
  };
};
