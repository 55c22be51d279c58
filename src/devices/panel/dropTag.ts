/*
 * Creates a tag at the place of a device or person and reports the outcome in a toast. The request
 * runs through `createOnce`, which gets the means to create, to read the list and to recognise the
 * tag, so that a lost answer needn't count as a failure. The local `status` carries the backend's
 * verdict out of `create` to the choice of toast.
 */
import { getPois } from '../../annotations/actions';
import { isSameOutline } from '../../annotations/areas/outline';
import type { TagRecord } from '../../annotations/records';
import { activity } from '../../api/activities';
import { isObjectReply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { logAction } from '../../api/log';
import { createOnce } from '../../api/lostAnswers';
import { number, partial } from '../../api/record';
import { showFailure, showSuccess } from '../../components/toast';
import type { Point } from '../../resources/utils/geometry';
import type { Step } from '../../store/types';
import type { ShownRecord } from '../../tracking/records';

const blank = { name: '', description: '', type: 'general', sub_type: '', animal_type: '' };
type Dropped = typeof blank & Point;

/**
 * Type and place are compared, not the id, because the dropped tag has none before the backend
 * stores it.
 */
const isSame = (tag: TagRecord, dropped: Dropped) =>
  tag.type === dropped.type && isSameOutline([tag], [dropped]);

/**
 * Puts a tag where a device or person is now, for the team that is chosen on the map, and tells the
 * user how it went. False when the place isn't known.
 */
export const dropTag =
  ({ isMy, position }: ShownRecord): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { mapReducer, teamReducer, userReducer } = getState();
    // The user's own place comes from the map, not from his entry. Either source may be missing,
    // which leaves both coordinates undefined.
    const { latitude, longitude } = (isMy ? mapReducer.currentPosition : position) ?? {};
    if (!latitude || !longitude) {
      showFailure('newTag.createdFailure', { lasts: 3500 });
      return false;
    }

    const teamId = teamReducer.activeTeam;
    let status: number | undefined;
    const create =
      (tag: Dropped): Step<Promise<boolean>> =>
      async dispatch => {
        const reply = await dispatch(
          backendSend({
            method: 'handleDropTagPress',
            path: 'pois',
            fields: { poi: JSON.stringify(tag), ...(teamId && { teamId }) },
            accepts: isObjectReply,
            reply: partial({ status: number }),
          }),
        );
        // An answer without a status counts as 200 and one with 403 stays 403. No answer leaves it
        // undefined, which is neither success nor refusal.
        status = reply ? (reply.status ?? 200) : undefined;
        return status === 200;
      };
    // These ids are collected before the request goes out, so an older tag at the same place can
    // be told from the new one.
    const known = userReducer.pois.map(({ id }) => id);
    const sent = [{ ...blank, latitude, longitude }];
    // The request is started here but awaited below, so the log entry doesn't wait for it.
    const making = dispatch(createOnce({ create, read: getPois, isSame }, { sent, known }));
    dispatch(logAction({ activityId: activity.tagDroppedAtDevice }));
    const isMade = Boolean(await making);
    // After a lost answer the status isn't 200, yet `isMade` may still be true. `createOnce` has
    // its own `getPois` for that case.
    if (status === 200) dispatch(getPois());
    if (isMade) showSuccess('newTag.createdSuccessful', { title: 'newTag.createTag' });
    else showFailure(status === 403 ? 'newTag.error.notTeamMember' : 'newTag.createdFailure');
    return true;
  };
