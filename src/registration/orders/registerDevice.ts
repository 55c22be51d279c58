import { getUser, sendDeviceRegisterError } from '../../account/actions';
import { isObject, isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { number } from '../../api/record';
import { uploadPhoto } from '../../components/photos/uploadPhoto';
import { showFailure } from '../../components/toast';
import { getDevicesCombined } from '../../devices/actions';
import { showAlert } from '../../platform/alert';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { setSubscriptionDeviceId } from '../inAppPurchases/actions';
import type { Order } from '../records';
import { keepOrder } from '../setters';
import { SUPPORT_EMAIL } from '../settings';
import { includedYear } from './includedYear';
import { forgetOrder, forgetPhoto, isStillHis, saveOrder } from './savedOrders';

/** The new device, with its photo if the backend has that; "refused" when the tracker is taken. */
export type Creation = { id: number; photo: Order['photo'] } | 'refused';

const fieldsOf =
  (order: Order): Step<Record<string, string>> =>
  dispatch => {
    if (order.paidBy === 'included') return dispatch(includedYear(order));
    const { name, icon, uniqueId, model, color } = order.form;
    const { paymentId = '0', tracker } = order;
    return { name, icon, uniqueId, model, color, paymentIntentId: paymentId, phone: tracker.phone };
  };

/** Gives the new device's id, or why the backend won't have it; neither without an answer. */
const askForDevice =
  (order: Order): Step<Promise<{ id?: number; refusal?: string }>> =>
  async dispatch => {
    let refusal: string | undefined;
    const id = await dispatch(
      backendSend({
        method: 'handleSubmitForm RegisterDevice',
        path: 'devices/create',
        fields: dispatch(fieldsOf(order)),
        options: { inSession: true },
        accepts: reply => {
          const { data } = reply;
          if (isObject(data) && data.status === 400)
            refusal = String(data.message || JSON.stringify(data));
          return isStatus200Reply(reply);
        },
        pick: ({ data }) => isObject(data) && data.id,
        reply: number,
      }),
    );
    return { id: id || undefined, refusal };
  };

/** The tracker's id if it is one of the user's own, null if not, and nothing when his list did not come. */
const findOwn =
  ({ form }: Order): Step<Promise<number | null | undefined>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(getDevicesCombined()))) return;
    const { devices } = getState().devicesReducer;
    const own = devices.find(({ myDevice, uniqueId }) => myDevice && uniqueId === form.uniqueId);
    return own?.id ?? null;
  };

const tellNoAnswer =
  (order: Order): Step<undefined> =>
  dispatch => {
    if (dispatch(isStillHis(order))) showFailure('errors.common.message');
  };

const tellLimit = ({ paidBy }: Order) => {
  const goesOn = [i18n.t('dataPlan.staysPaid'), i18n.t('pleaseContactSupport'), SUPPORT_EMAIL];
  const message = paidBy === 'included' ? undefined : goesOn.join('\n');
  showAlert(i18n.t('addDevice.error.deviceLimit'), message);
};

const tellRefusal =
  (order: Order, refusal: string): Step<Creation | undefined> =>
  dispatch => {
    if (!dispatch(isStillHis(order))) return;
    if (refusal.includes('User device limit reached')) {
      tellLimit(order);
      return;
    }
    if (order.isBoughtElsewhere) dispatch(forgetOrder(order));
    else dispatch(keepOrder({ ...order, isRefused: true }));
    if (order.paidBy === 'included')
      dispatch(sendDeviceRegisterError({ IMEI: order.form.uniqueId, error: refusal }));
    return 'refused';
  };

const sendPhoto =
  (id: number, photo: Order['photo']): Step<Promise<Order['photo']>> =>
  async dispatch => {
    if (!photo) return null;
    const method = 'handleUploadPhoto RegisterDevice';
    const upload = uploadPhoto({
      method,
      owner: `devices/${id}`,
      photo,
      accepts: isStatus200Reply,
    });
    const isStored = await dispatch(upload);
    if (isStored) dispatch(getUser());
    else forgetPhoto(photo);
    return isStored ? photo : null;
  };

/** The tracker is there: now its photo, and its plan from the phone's store. */
const complete =
  (order: Order, id: number): Step<Promise<Creation | undefined>> =>
  async dispatch => {
    dispatch(forgetOrder(order));
    if (order.paidBy === 'store')
      dispatch(setSubscriptionDeviceId(order.userId, id, order.form.uniqueId));
    const photo = await dispatch(sendPhoto(id, order.photo));
    if (!dispatch(isStillHis(order))) return;
    dispatch(getDevicesCombined());
    return { id, photo };
  };

/** Makes the tracker one of the user's devices, unless an earlier try, or another phone, has done so. */
export const registerDevice =
  (order: Order): Step<Promise<Creation | undefined>> =>
  async dispatch => {
    const mayBeThere = order.isCreationSent || order.isBoughtElsewhere;
    const earlier = mayBeThere ? await dispatch(findOwn(order)) : null;
    if (earlier) return dispatch(complete(order, earlier));
    if (earlier === undefined) return dispatch(tellNoAnswer(order));

    await dispatch(saveOrder({ ...order, isCreationSent: true, isRefused: false }));
    const { id, refusal } = await dispatch(askForDevice(order));
    if (id) return dispatch(complete(order, id));

    // A refusal, or no answer, may follow a try that has worked: his own list of devices tells.
    const own = await dispatch(findOwn(order));
    // Nobody had tried before, so he has paid on another phone at the same time.
    const isPaidTwice = refusal !== undefined && !mayBeThere && order.paidBy !== 'included';
    if (own && !isPaidTwice) return dispatch(complete(order, own));
    if (own === undefined || refusal === undefined) return dispatch(tellNoAnswer(order));
    // A tracker that came by the other phone is refused again, so that no success hides what he has paid.
    return dispatch(tellRefusal({ ...order, isCreationSent: !own }, refusal));
  };
