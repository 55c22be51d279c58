import { backendRead } from '../../api/backendRead';
import { backendSend } from '../../api/backendSend';
import { hideToast, showFailure } from '../../components/toast';
import { showAlert } from '../../platform/alert';
import { i18n } from '../../resources/i18n';
import type { RootState, Step } from '../../store/types';
import { getPois } from '../actions';
import { type TagRecord, tagRecord } from '../records';
import { setTagData, setTagSheetVisible } from '../setters';
import { editTag } from './draft';

/**
 * Whether the user may change a tag: as the one who made it, or as the leader of the active team if
 * the tag is that team's.
 */
export const mayChange = (
  { user_id, team_id }: Pick<TagRecord, 'user_id' | 'team_id'>,
  { userReducer, teamReducer: { activeTeam, teams } }: RootState,
) => {
  const me = userReducer.data.user_id;
  if (!me) return false;
  if (user_id === me) return true;
  const isOfTeam = Boolean(activeTeam) && team_id === activeTeam;
  return isOfTeam && teams.some(team => team.id === activeTeam && team.user_id === me);
};

export const closeTag = (): Step => dispatch => {
  dispatch(setTagSheetVisible(false));
  dispatch(setTagData(null));
};

/** Reads a tag anew and opens it to be edited, unless the hunter has closed it meanwhile. */
export const openForEdit =
  (id: number): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const tag = await dispatch(
      backendRead({ method: 'handleEditPress TagInfoNew', path: `pois/${id}`, reply: tagRecord }),
    );
    dispatch(getPois());
    if (getState().tagReducer.tagData?.id !== id) return;
    if (!tag) return showAlert(i18n.t('error'));
    // All but what the backend keeps by itself: a member that is missing here is lost by the edit.
    const { image, user_id, team_id, images = [], ...shown } = tag;
    dispatch(closeTag());
    dispatch(editTag({ ...shown, images }));
  };

export const deletePoi = (id: number) =>
  backendSend({ method: 'deletePoi', verb: 'delete', path: `pois/${id}?aws=1` });

export const deleteTag =
  (id: number): Step<Promise<void>> =>
  async dispatch => {
    hideToast();
    dispatch(closeTag());
    const isDeleted = await dispatch(deletePoi(id));
    // Also after a failure: the reply alone may have been lost.
    const left = await dispatch(getPois());
    const isThere = !left || left.some(tag => tag.id === id);
    if (!isDeleted && isThere) showFailure('errorScreen.somethingWentWrong');
  };
