import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ask } from '../../components/ConfirmationModalNew';
import { hideToast, showFailure } from '../../components/toast';
import { groundLayers } from '../../map/groundLayers';
import { isFree } from '../../map/occupation';
import { i18n } from '../../resources/i18n';
import { inPhonesZone } from '../../resources/timezones';
import type { Step } from '../../store/types';
import { chooseOnMap } from '../../teams/panel/chooseOnMap';
import { endAlways } from '../../tracking/allowAlways';
import type { HuntRecord } from '../records';
import { activeTeamId$ } from '../selectors';
import { turnHunt } from './turnHunt';

/**
 * Asks the leader, then starts the hunt. Gives whether the hunt has begun, or nothing when the
 * leader has cancelled.
 */
export const startHunt =
  (hunt: HuntRecord): Step<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const isSure = await ask({
      label: i18n.t('hunt.start.title'),
      messages: [{ message: i18n.t('hunt.start.message', { name: hunt.name }) }],
      confirmText: i18n.t('button.startHunt'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return;
    hideToast();
    dispatch(logAction({ activityId: activity.huntStarted, payload: JSON.stringify({ hunt }) }));
    const formerTeam = activeTeamId$(getState());
    const isStarted = await dispatch(turnHunt('start', hunt.id));
    // Whoever has begun a tag meanwhile, or chosen a team himself, keeps the map as he has it.
    const isMapLeft = isFree(getState()) && activeTeamId$(getState()) === formerTeam;
    if (!isStarted) showFailure('errorScreen.somethingWentWrong');
    else if (isMapLeft) dispatch(chooseOnMap(hunt.team_id, groundLayers));
    return isStarted;
  };

/** Asks the leader, then ends the hunt and the tracking of his phone in the background. */
export const endHunt =
  (hunt: HuntRecord): Step<Promise<boolean | undefined>> =>
  async dispatch => {
    const { name } = hunt;
    const isSure = await ask({
      label: i18n.t('hunt.end.title'),
      messages: [
        { message: i18n.t('hunt.end.message', { name, end: inPhonesZone(hunt.end, 'lll') }) },
      ],
      confirmText: i18n.t('button.confirm'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return;
    hideToast();
    dispatch(logAction({ activityId: activity.huntEnded, payload: JSON.stringify({ hunt }) }));
    const isEnded = await dispatch(turnHunt('end', hunt.id));
    if (isEnded) dispatch(endAlways()).catch(() => undefined);
    else showFailure('errorScreen.somethingWentWrong');
    return isEnded;
  };
