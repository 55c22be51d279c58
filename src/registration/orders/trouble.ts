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

/** Something about the account is not as it should be, which only the support can mend. */
export const tellMissingData = () => tell(`${i18n.t('orderDataMissing')} ${SUPPORT_EMAIL}`);

/** What only the support can mend. */
export const tellSupportNeeded = (label: string) =>
  tell(label, `${i18n.t('pleaseContactSupport')}\n${SUPPORT_EMAIL}`);

/** Nothing was paid: the user chooses anew. */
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

/** For the error log and the maker. Of the payment only the customer's id may be told. */
export const reportTrouble =
  ({ form }: Order, { at, error, code, customerId, reported }: Trouble): Step =>
  dispatch => {
    const payload = customerId ? JSON.stringify({ customerId }) : '';
    dispatch(
      log({ method: `handlePayPress ${at}`, payload, error: JSON.stringify({ error, code }) }),
    );
    if (reported) dispatch(sendDeviceRegisterError({ IMEI: form.uniqueId, error: reported }));
  };
