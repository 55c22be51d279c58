import { sendDeviceRegisterError } from '../../account/actions';
import { log } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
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

/** Tells why the user has to choose a plan again; nothing was paid. */
export const tellPlansChanged =
  (order: Order): Step =>
  dispatch => {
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
