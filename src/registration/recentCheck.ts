import { INTERVALS } from '../resources/intervals';
import type { Step } from '../store/types';
import { checkAndPassImeiCode, type ImeiCheckResult } from './checkAndPassImeiCode';

type Check = { imei: string; accountId?: number; startedAt: number; answer?: ImeiCheckResult };

let last: Check | undefined;

const recent =
  (imei: string): Step<Check | undefined> =>
  (_dispatch, getState) => {
    if (last?.imei !== imei || last.accountId !== getState().userReducer.data.mms_user_id) return;
    return Date.now() - last.startedAt <= INTERVALS.minute ? last : undefined;
  };

/** After a payment the last check of a tracker is out of date. */
export const forgetCheck = () => {
  last = undefined;
};

/** What the last check of this tracker has said, if that was just now. */
export const recentAnswer =
  (imei: string): Step<ImeiCheckResult | undefined> =>
  dispatch =>
    dispatch(recent(imei))?.answer;

const check =
  (imei: string, isSubmitted: boolean): Step<Promise<ImeiCheckResult>> =>
  async (dispatch, getState) => {
    const { mms_user_id: accountId } = getState().userReducer.data;
    const current: Check = { imei, accountId, startedAt: Date.now() };
    last = current;
    const answer = await dispatch(checkAndPassImeiCode(imei, isSubmitted));
    // Without a reply the next try asks again.
    if (isSubmitted && answer.is !== 'unanswered') current.answer = answer;
    return answer;
  };

/** A typed IMEI is checked once a minute at most; until then the last answer holds. */
export const checkSubmitted =
  (imei: string, isScanned: boolean): Step<Promise<ImeiCheckResult>> =>
  async dispatch =>
    (!isScanned && dispatch(recentAnswer(imei))) || dispatch(check(imei, true));

/** Checks a scanned IMEI; gives nothing while the same box is still before the camera. */
export const checkScanned =
  (imei: string): Step<Promise<ImeiCheckResult | undefined>> =>
  async dispatch =>
    dispatch(recent(imei)) ? undefined : dispatch(check(imei, false));
