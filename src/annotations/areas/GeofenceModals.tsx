/*
 * Cards on the map from which a user starts, redraws or deletes an area. Two of them are opened
 * through `innerRef` and draw nothing until then; their texts follow the current `geofenceMode`.
 * Drawing itself happens elsewhere: the cards dispatch `startOutline` for a new outline or `draw`
 * for an existing area. Deleting asks first, then waits for the backend and reports a refusal.
 */
import type { Ref } from 'react';
import { Button } from '../../components/Button';
import { ask } from '../../components/ConfirmationModalNew';
import type { ModalHandle } from '../../map/managers';
import { centreMapOn } from '../../map/setters';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { allTeams$ } from '../../teams/selectors';
import type { GeofenceRecord } from '../records';
import { GEO_MODES } from '../records';
import { deleteGeoFence, tellNotDeleted } from './actions';
import { MapCard, useShown } from './components/MapCard';
import { draw, startOutline, subjectOf } from './outline';

type Props = { innerRef: Ref<ModalHandle> };

/** Says how an outline is drawn. */
export const GeofenceManualModal = ({ innerRef }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isShown, close } = useShown(innerRef);
  const mode = useAppSelector(state => state.userReducer.geofenceMode);
  // This return has to stay below the hooks: React needs the same hooks in the same order on every
  // render, shown or not.
  if (!isShown) return null;
  const create = () => {
    close();
    dispatch(startOutline());
  };
  return (
    <MapCard
      title={t(`${mode}.info.title`)}
      description={t(`${mode}.info.description`)}
      onClose={close}
    >
      <Button onPress={create}>{t('button.create')}</Button>
    </MapCard>
  );
};

/** The hunting ground of the active team, if the user leads that team. */
const ledGround = (state: RootState): GeofenceRecord | undefined => {
  const { activeTeam } = state.teamReducer;
  const team = allTeams$(state).find(({ id }) => id === activeTeam);
  const { data, geofences } = state.userReducer;
  // `getGeofences` asks for the active team's grounds alone, so the first entry is that team's.
  // With an empty list even the leader gets undefined.
  return team && team.user_id === data.id ? geofences[0] : undefined;
};

/** Offers a new outline and the existing ones; a team has one ground, to change or to delete. */
export const GeofenceControlsModal = ({ innerRef }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isShown, close } = useShown(innerRef);
  const mode = useAppSelector(state => state.userReducer.geofenceMode);
  const teamId = useAppSelector(state => state.teamReducer.activeTeam);
  // Dog geofences don't belong to a team. With team 5 active, a hunting ground counts as the
  // team's, but in `geofence` mode the user still gets the buttons for his own areas.
  const isForTeam = teamId !== null && mode !== GEO_MODES.geofence;
  const ground = useAppSelector(ledGround);
  if (!isShown) return null;

  const create = () => {
    close();
    dispatch(startOutline());
  };
  const showList = () => {
    close();
    navigate('GeofenceList');
  };
  const redraw = (area: GeofenceRecord) => {
    close();
    dispatch(draw(subjectOf(area, { mode, teamId })));
    dispatch(centreMapOn('geofence'));
  };
  const remove = async ({ id, name }: GeofenceRecord) => {
    const isSure = await ask({
      label: t('huntingGround.delete.title'),
      messages: [{ message: t('huntingGround.delete.message', { name }) }],
      confirmText: t('button.delete'),
      cancelText: t('button.cancel'),
    });
    // After a cancel the card stays open, as it closes only once the user is sure.
    if (!isSure) return;
    close();
    const answer = await dispatch(deleteGeoFence(id, mode));
    // A refusal is an object and so truthy, too: only the comparison with `true` tells it from
    // success. The second argument can be fixed, because this button is never offered for dog
    // geofences, and a 403 then gets the warning about hunts.
    if (answer !== true) tellNotDeleted(answer, true);
  };

  // Stays undefined for a team whose ground is missing or which the user doesn't lead. The card
  // then shows its texts without buttons.
  const buttons = isForTeam
    ? ground && [
        { text: t('button.delete'), press: () => remove(ground) },
        { text: t('button.edit'), press: () => redraw(ground) },
      ]
    : [
        { text: t('button.create'), press: create },
        { text: t('button.edit'), press: showList },
      ];
  return (
    <MapCard
      title={t(`${mode}.info.title`)}
      description={t(`${mode}.info.description`)}
      onClose={close}
    >
      {buttons?.map(({ text, press }) => (
        <Button
          key={text}
          opacityStyle={{ width: '47%' }}
          style={{ paddingHorizontal: 6 }}
          onPress={press}
        >
          {text}
        </Button>
      ))}
    </MapCard>
  );
};

/** A step of the guide to hunting grounds. */
export const HuntingGroundModal = () => {
  // Takes no `innerRef` and has no way to close itself: it is visible for as long as its parent
  // renders it.
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <MapCard title={t('huntingGround.info.title')}>
      <Button onPress={() => dispatch(startOutline())}>{t('button.create')}</Button>
    </MapCard>
  );
};
