import { sendDeviceRegisterError } from '../../account/actions';
import { apiClient } from '../../api/client';
import { SUBSCRIPTION_BASE_URL } from '../../api/config';
import { showAlert } from '../../platform/alert';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { readAnswer } from '../planBackend';
import type { Order } from '../records';
import { recordPlan } from './recordPlan';
import { forgetOrder } from './savedOrders';

/** A year free of charge. The backend wants to hear of it when the tracker is created, too. */
export const includedYear =
  ({ form, includedPlanId }: Order): Step<Record<string, string>> =>
  (_dispatch, getState) => ({
    ...form,
    skip_payment: 'true',
    imei: form.uniqueId,
    user_id: String(getState().userReducer.data.mms_user_id),
    subscription_id: String(includedPlanId ?? false),
    price: '0.00',
    currency_code: 'EUR',
    duration: '1',
    unit: 'y',
    trial_duration: '1',
    trial_unit: 'y',
    trial_price: '0',
  });

/** For a tracker whose data service is paid or on trial. */
export const recordIncludedYear =
  (order: Order): Step<Promise<Order | undefined>> =>
  dispatch =>
    dispatch(
      recordPlan(order, async () => {
        const url = `${SUBSCRIPTION_BASE_URL}api-subscription`;
        const sent = apiClient.postForm(url, dispatch(includedYear(order)));
        const answer = await readAnswer(sent, () => true);
        if (answer?.data) return {};
        const error = answer?.refusal?.error || i18n.t('error');
        showAlert(error);
        dispatch(sendDeviceRegisterError({ IMEI: order.form.uniqueId, error }));
        // Nothing was recorded: the tracker can be checked anew.
        if (!answer) return;
        dispatch(forgetOrder(order));
      }),
    );
