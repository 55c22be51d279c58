import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { GeofenceRecord } from '../../annotations/records';
import { ask } from '../../components/ConfirmationModalNew';
import { isFilled } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { hideToast, showFailure, showToast, toastConfigs } from '../../components/toast';
import { i18n, useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { drawGround } from '../ground/actions';
import { describeGpx, parseGpx, pickGpxFile } from '../ground/gpx';
import { chooseOnMap } from '../panel/chooseOnMap';
import { type Creation, createWholeTeam, type Progress } from './createWholeTeam';
import type { TeamForm } from './parts';

const start: TeamForm & { progress: Progress } = {
  name: '',
  photo: undefined,
  invitees: [],
  chosen: undefined,
  drawn: undefined,
  imported: undefined,
  progress: { done: [] },
};

const tellFailed = ({ teamId, failed }: Creation) => {
  if (!teamId) return showFailure('errorScreen.somethingWentWrong');
  if (failed.length === 0) return;
  showToast({
    ...toastConfigs.error,
    title: failed.map(part => i18n.t(part)).join(', '),
    textBody: i18n.t('errorScreen.somethingWentWrong'),
    visibilityTime: 5000,
  });
};

/**
 * Tells what has failed to a user who has left the form: he won't see the list of people whom his
 * invitations have reached.
 */
const tellWhoHasLeft = (creation: Creation) => {
  const isUndelivered = Boolean(creation.invitations?.failure.length);
  const undelivered = isUndelivered ? (['manageHunters.unableToDeliver'] as const) : [];
  tellFailed({ ...creation, failed: [...creation.failed, ...undelivered] });
};

/** The form for a new team, and what its buttons do. */
export const useTeamCreation = () => {
  const { t } = useTranslation();
  const { navigate, goBack, getState } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isParsing, whileParsing] = useBusy();
  /** The finished creation, until the user has read whom his invitations have reached. */
  const [answered, setAnswered] = useState<Creation>();

  const conclude = (creation: Creation) => {
    tellFailed(creation);
    if (creation.isDone) navigate('Map');
  };
  const form = useForm({
    start,
    rules: { name: [[isFilled, 'teamManage.error.name']] },
    shows: ({ isTried }) => isTried,
    keptAs: ['TeamCreate'],
    send: ({ progress, ...values }, note) => dispatch(createWholeTeam(values, progress, note)),
    isDone: ({ isDone }) => isDone,
    onAnswer: creation => {
      // Only in the open form: a user who has left it keeps the map as it is.
      if (creation.teamId) dispatch(chooseOnMap(creation.teamId));
      if (creation.invitations) setAnswered(creation);
      else conclude(creation);
    },
    onMissed: tellWhoHasLeft,
  });
  const { values, change } = form;
  const { invitees, drawn, progress } = values;

  usePicked('photo', photo => change({ photo }));
  usePicked('invitesParam', invited => change({ invitees: invited }));
  // A newly drawn ground takes the place of any other choice.
  usePicked('geofence', ground =>
    change({ drawn: ground, chosen: undefined, imported: undefined }),
  );

  return {
    form,
    isParsing,
    isCreated: Boolean(progress.teamId),
    invitations: answered?.invitations,
    closeInvitations: () => {
      setAnswered(undefined);
      if (answered) conclude(answered);
    },

    /** Chooses a ground to copy. The ground that was drawn for this team needs no copy. */
    choose: (ground: GeofenceRecord) =>
      change({ chosen: ground.id === drawn?.id ? undefined : ground, imported: undefined }),

    draw: () => form.leaveFor(() => dispatch(drawGround(null, { linkScreen: 'TeamCreate' }))),

    importFile: async () => {
      const file = await pickGpxFile();
      if (!file) return;
      hideToast();
      const content = await whileParsing(dispatch(parseGpx(file)));
      if (!isMounted()) return;
      // A file without a ground takes nothing away from what was chosen before.
      if (!content?.ground) return;
      change({ imported: content, chosen: undefined });
      await ask({
        label: t('teamManage.upload.fileImported'),
        messages: describeGpx(content),
        confirmText: t('ok'),
      });
    },

    invite: () =>
      navigate('ParticipantsScreen', {
        linkScreen: 'TeamCreate',
        invitesParam: invitees,
        teamUsers: { members: [], pending: [] },
      }),

    leave: async () => {
      if (!(await form.mayLeave())) return;
      if (getState()?.routes.some(route => route.name === 'Teams')) goBack();
      else navigate('Map');
    },
  };
};
