import { sendDeviceRegisterError } from '../../account/actions';
import { log } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { showFailure } from '../../components/toast';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import type { Order } from '../records';
import { SUPPORT_EMAIL } from '../settings';
import { forgetOrder } from './savedOrders';

export const tell = (label: string, message?: string) =>
  ConfirmationModalNew.show({
    label,
    messages: message ? [{ message }] : [],
    confirmText: i18n.t('ok'),
  });

/** Tells that the account lacks something, which only the support can mend. */
export const tellMissingData = () => tell(`${i18n.t('orderDataMissing')} ${SUPPORT_EMAIL}`);

/** Tells of something that only the support can mend. */
export const tellSupportNeeded = (label: string) =>
  tell(label, `${i18n.t('pleaseContactSupport')}\n${SUPPORT_EMAIL}`);

/** Of a licence that is new to the app only the support can say whether it is paid. */
export const stopAtLicence =
  (IMEI: string): Step =>
  dispatch => {
    tellSupportNeeded(i18n.t('error'));
    dispatch(sendDeviceRegisterError({ IMEI, error: 'Unknown subscription licence' }));
  };

/** Tells why nothing is paid for now. After a change of the plans the user chooses again. */
export const tellStatus =
  (order: Order, status?: 'changed' | 'unclear'): Step =>
  dispatch => {
    if (status === 'unclear') return dispatch(stopAtLicence(order.form.uniqueId));
    if (status === undefined) return showFailure('errors.common.message');
    tell(i18n.t('dataPlan.plansChanged'));
    dispatch(forgetOrder(order));
  };

type Trouble = {
  /** Where in the payment it happened. */
  at: string;
  error: string;
  code?: string | number;
  customerId?: string;
  /** What the maker reads; nothing when the user has changed his mind. */
  reported?: string;
};

/** Tells the error log and the maker. Of the payment they only get the customer's id. */
export const reportTrouble =
  ({ form }: Order, { at, error, code, customerId, reported }: Trouble): Step =>
  dispatch => {
    const payload = customerId ? JSON.stringify({ customerId }) : '';
    dispatch(
      log({ method: `handlePayPress ${at}`, payload, error: JSON.stringify({ error, code }) }),
    );
    if (reported) dispatch(sendDeviceRegisterError({ IMEI: form.uniqueId, error: reported }));
  };
