import { describeFailure } from '../../api/backendCall';
import { log } from '../../api/log';
import { regionCode } from '../../platform/locale';
import { countries } from '../../resources/countries';
import type { Step } from '../../store/types';
import { findPublicIp, getCountryCodeByIp2 } from './outside';

type Report = { ip?: string; country?: string };

const report = (reason: unknown) =>
  log({ method: 'checkCountry2', error: describeFailure(reason) });

/** The country by the address, else by what the phone is set to. */
const findCountry =
  (ip?: string): Step<Promise<string | undefined>> =>
  async dispatch => {
    try {
      const place = await getCountryCodeByIp2(ip);
      if (place.country_code) return place.country_code;
      dispatch(report(place));
      return regionCode() in countries ? regionCode() : undefined;
    } catch (failure) {
      dispatch(report(failure));
    }
  };

/** Where the phone is, as far as others can tell; `tell` hears of each finding at once. */
export const locatePhone =
  (tell: (found: Report) => void): Step<Promise<void>> =>
  async dispatch => {
    const ip = await findPublicIp().catch(() => undefined);
    // An unusable answer is no answer: only a failed request leaves the phone's own setting.
    if (ip === '') return;
    if (ip) tell({ ip });
    const country = await dispatch(findCountry(ip));
    if (country) tell({ country });
  };
