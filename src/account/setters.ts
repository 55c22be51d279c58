import { setter } from '../store/setter';
import {
  SET_BACKGROUND_GEO_LOCATION_ASKED,
  SET_BACKGROUND_GEO_LOCATION_INTERVAL,
  SET_FINGERPRINT_AUTH_STATUS,
  SET_REMEMBER_ME,
  SET_SHOW_GUIDE_DOCS_MODAL,
  SET_SHOW_REVIEW_MODAL,
  SET_TOKEN,
  SET_USER_GSM_SIGNAL,
} from './records';

/** The phone's address for push messages. */
export const setToken = setter<string>(SET_TOKEN);
export const setRememberMe = setter<'1' | '0'>(SET_REMEMBER_ME);
export const setShowReviewModal = setter<boolean>(SET_SHOW_REVIEW_MODAL);
export const setShowGuideDocsModal = setter<boolean>(SET_SHOW_GUIDE_DOCS_MODAL);
export const setUserGsmSignal = setter<number | null>(SET_USER_GSM_SIGNAL);
/** Whether the user may sign in by finger or face. */
export const setFingerPrintStatus = setter<boolean>(SET_FINGERPRINT_AUTH_STATUS);
export const setBackgroundGeoLocationAsked = setter<boolean>(SET_BACKGROUND_GEO_LOCATION_ASKED);
export const setBackgroundGeoLocationInterval = setter<number>(
  SET_BACKGROUND_GEO_LOCATION_INTERVAL,
);
