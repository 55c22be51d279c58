import { getPois } from '../../annotations/actions';
import { activity } from '../../api/activities';
import { isObjectReply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { logAction } from '../../api/log';
import { number, partial } from '../../api/record';
import { showFailure, showSuccess } from '../../components/toast';
import type { Step } from '../../store/types';
import type { ShownRecord } from '../../tracking/records';

const tag = { name: '', description: '', type: 'general', sub_type: '', animal_type: '' };

/** Marks where somebody is now, for the team that is chosen on the map. */
export const dropTag =
  ({ isMy, position }: ShownRecord): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { mapReducer, teamReducer } = getState();
    const { latitude, longitude } = (isMy ? mapReducer.currentPosition : position) ?? {};
    if (!latitude || !longitude) return showFailure('newTag.createdFailure', { lasts: 3500 });

    const teamId = teamReducer.activeTeam;
    const poi = JSON.stringify({ ...tag, latitude, longitude });
    const sent = dispatch(
      backendSend({
        method: 'handleDropTagPress',
        path: 'pois',
        fields: { poi, ...(teamId && { teamId }) },
        accepts: isObjectReply,
        reply: partial({ status: number }),
      }),
    );
    dispatch(logAction({ activityId: activity.tagDroppedAtDevice }));
    const reply = await sent;
    const now = dispatch(getPois());
    // Without a reply the list tells: another try would make a second tag.
    const hasArrived = async () =>
      ((await now) || []).some(
        ({ type, ...place }) =>
          type === tag.type && place.latitude === latitude && place.longitude === longitude,
      );
    const status = reply ? (reply.status ?? 200) : (await hasArrived()) && 200;
    if (status === 200) showSuccess('newTag.createdSuccessful', { title: 'newTag.createTag' });
    else showFailure(status === 403 ? 'newTag.error.notTeamMember' : 'newTag.createdFailure');
  };
