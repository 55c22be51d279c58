import { sendDeviceRegisterError } from '../account/actions';
import { describeFailure, isObject } from '../api/backendCall';
import { apiClient, plainClient } from '../api/client';
import { BASE_URL, HARDWARE_URL } from '../api/config';
import { KALLO } from '../devices/models';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { getDataByImei, type Refusal, soon } from './planBackend';
import type { ImeiPlanInfo } from './records';

/** Some bar codes begin with this mark; the IMEI stands behind it. */
const BAR_CODE_MARK = /^\]C1/;

/** The IMEI in what was scanned or typed. */
export const sanitizeImei = (text: string) => text.replace(BAR_CODE_MARK, '').replace(/\D/g, '');

export type ImeiCheckResult =
  | { is: 'fine'; model: string; info: ImeiPlanInfo }
  /** The tracker belongs to somebody. */
  | { is: 'registered' }
  | { is: 'refused'; reason: string }
  /** The account is not known to the subscription backend. */
  | { is: 'noAccount' }
  | { is: 'unanswered' };

/** The name under which the maker's hardware list has the vehicle tracker. */
const VEHICLE_HARDWARE = 'Teltonika FMC800';

const getUnitTypes = async (): Promise<unknown> => {
  const sent = plainClient.post(`${HARDWARE_URL}get_hw_id.php?extended=1`, undefined, soon);
  return (await sent.catch(() => undefined))?.data;
};

/** The model stays unknown for hardware that the list lacks. */
const modelOf = (unitTypes: Record<string, unknown>, unitType: string) => {
  const entry = unitTypes[unitType];
  const name = isObject(entry) && typeof entry.name === 'string' ? entry.name : '';
  return name === VEHICLE_HARDWARE ? KALLO : name;
};

export const defaultName = (model: string, imei: string) => `${model} #${imei.slice(-4)}`.trim();

const explain = ({ error, code }: Refusal) => {
  const texts: Record<string, string> = i18n.texts('addDevice.mmsError');
  return texts[`code_${code}`] || error || i18n.t('errors.common.message');
};

/** Whether a device has this IMEI. A failed request counts as "no": the other backend knows, too. */
const isTaken =
  (imei: string): Step<Promise<boolean>> =>
  async dispatch => {
    try {
      const { data } = await apiClient.get(`${BASE_URL}devices/imei/${imei}`, soon);
      return isObject(data) && Boolean(data.device);
    } catch (failure) {
      dispatch(sendDeviceRegisterError({ IMEI: imei, error: describeFailure(failure) }));
      return false;
    }
  };

/** What a tracker is, and whether it can be registered. Refusals are told to the maker. */
export const checkAndPassImeiCode =
  (imei: string, isSubmitted: boolean): Step<Promise<ImeiCheckResult>> =>
  async (dispatch, getState) => {
    const report = (error: string) => dispatch(sendDeviceRegisterError({ IMEI: imei, error }));
    const accountId = getState().userReducer.data.mms_user_id;
    // All three requests at once: on a weak signal each answer takes its time.
    const taken = isSubmitted && dispatch(isTaken(imei));
    const asked = accountId ? getDataByImei(imei, accountId) : undefined;
    const unitTypes = getUnitTypes();

    if (await taken) {
      report('IMEI is already registered in tovisk db');
      return { is: 'registered' };
    }
    if (!asked) {
      report('No mms_user_id');
      return { is: 'noAccount' };
    }
    const answer = await asked;
    if (answer?.refusal) {
      const { error } = answer.refusal;
      const isRegistered = error.includes('IMEI already registered');
      report(isRegistered && isSubmitted ? 'IMEI is already registered in Korvalun system' : error);
      return isRegistered
        ? { is: 'registered' }
        : { is: 'refused', reason: explain(answer.refusal) };
    }
    if (!answer?.data.unit_type) return { is: 'unanswered' };
    const list = await unitTypes;
    // Without the list a vehicle would become a dog, and be offered no plans.
    if (!isObject(list)) return { is: 'unanswered' };
    return { is: 'fine', model: modelOf(list, answer.data.unit_type), info: answer.data };
  };
