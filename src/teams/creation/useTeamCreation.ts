import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { GeofenceRecord } from '../../annotations/records';
import { ask } from '../../components/ConfirmationModalNew';
import { useForm } from '../../components/form/useForm';
import { hideToast, showFailure, showToast, toastConfigs } from '../../components/toast';
import { i18n, useTranslation } from '../../resources/i18n';
import { type MainParams, useParams, usePicked } from '../../resources/navigation';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { drawGround } from '../ground/actions';
import { describeGpx, parseGpx, pickGpxFile } from '../ground/gpx';
import { type Creation, createWholeTeam, type Progress } from './createWholeTeam';
import type { TeamForm } from './parts';

/** What goes along to the map and back, besides what every form brings back from its pickers. */
export type HeldForm = Partial<
  Pick<TeamForm, 'chosen' | 'drawn' | 'imported'> & Pick<Progress, 'attempts'>
>;

const openForm = (params: NonNullable<MainParams['TeamCreate']>) => {
  const { attempts, ...grounds } = params.held ?? {};
  const { geofence: drawn } = params;
  const form: TeamForm = {
    name: params.name ?? '',
    photo: params.photo,
    invitees: params.invitesParam ?? [],
    ...{ chosen: undefined, drawn: undefined, imported: undefined },
    // The ground that was drawn last is the one that is wanted.
    ...(drawn ? { drawn } : grounds),
  };
  return { form, attempts };
};

const tellFailed = ({ progress, failed }: Creation) => {
  if (!progress.teamId) return showFailure('errorScreen.somethingWentWrong');
  if (failed.length === 0) return;
  showToast({
    ...toastConfigs.error,
    title: failed.map(part => i18n.t(part)).join(', '),
    textBody: i18n.t('errorScreen.somethingWentWrong'),
    visibilityTime: 5000,
  });
};

/** He will not see the list of those whom his invitations have reached. */
const tellWhoHasLeft = (creation: Creation) => {
  const isUndelivered = Boolean(creation.invitations?.failure.length);
  const undelivered = isUndelivered ? (['manageHunters.unableToDeliver'] as const) : [];
  tellFailed({ ...creation, failed: [...creation.failed, ...undelivered] });
};

/** What the form holds and what can be done with it. */
export const useTeamCreation = () => {
  const { t } = useTranslation();
  const params = useParams<'TeamCreate'>();
  const { navigate, goBack, getState } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [start] = useState(() => openForm(params));
  const [progress, setProgress] = useState<Progress>({ attempts: start.attempts, done: [] });
  const [isParsing, setParsing] = useState(false);
  /** Waits until the user has read whom his invitations have reached. */
  const [answered, setAnswered] = useState<Creation>();

  const conclude = (creation: Creation) => {
    tellFailed(creation);
    if (creation.isDone) navigate('Map');
  };
  const form = useForm<TeamForm, Creation>({
    start: start.form,
    rules: { name: [[name => name.trim() !== '', 'teamManage.error.name']] },
    shows: ({ isTried }) => isTried,
    send: async values => {
      const creation = await dispatch(createWholeTeam(values, progress));
      setProgress(creation.progress);
      if (!isMounted()) tellWhoHasLeft(creation);
      return creation;
    },
    onAnswer: creation => (creation.invitations ? setAnswered(creation) : conclude(creation)),
  });
  const { values, change } = form;
  const { name, photo, invitees, chosen, drawn, imported } = values;

  usePicked('photo', picked => change({ photo: picked }));
  usePicked('invitesParam', invited => change({ invitees: invited }));

  return {
    form,
    isParsing,
    isCreated: Boolean(progress.teamId),
    invitations: answered?.invitations,
    closeInvitations: () => {
      setAnswered(undefined);
      if (answered) conclude(answered);
    },

    /** The ground that was drawn needs no copy. */
    choose: (ground: GeofenceRecord) =>
      change({ chosen: ground.id === drawn?.id ? undefined : ground, imported: undefined }),

    draw: () =>
      dispatch(
        drawGround(null, {
          linkScreen: 'TeamCreate',
          name,
          photo: photo ?? undefined,
          invitesParam: invitees,
          held: { chosen, drawn, imported, attempts: progress.attempts },
        }),
      ),

    importFile: async () => {
      const file = await pickGpxFile();
      if (!file) return;
      setParsing(true);
      hideToast();
      const content = await dispatch(parseGpx(file));
      if (!isMounted()) return;
      setParsing(false);
      // A file of no use takes nothing away from what was chosen before.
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
      const hasEntries = name || photo || invitees.length > 0 || chosen || drawn || imported;
      const isSure =
        !hasEntries ||
        form.isBusy ||
        progress.teamId ||
        (await ask({
          label: t('discardChanges.title'),
          messages: [{ message: t('discardChanges.message') }],
          confirmText: t('button.discard'),
          cancelText: t('button.stay'),
        }));
      if (!isSure) return;
      if (getState()?.routes.some(route => route.name === 'Teams')) goBack();
      else navigate('Map');
    },
  };
};
