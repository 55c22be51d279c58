/*
 * Registers an order's tracker with the backend and clears up after it. The order is stored as
 * sent before the request goes out, and the reply is weighed together with the user's own list of
 * devices. Once the device exists the order is forgotten, and the photo follows under the new id.
 * A failed photo does not undo the device.
 */
import { getUser, sendDeviceRegisterError } from '../../account/actions';
import { isObject, isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { createOnce } from '../../api/lostAnswers';
import { number } from '../../api/record';
import { uploadPhoto } from '../../components/photos/uploadPhoto';
import { showFailure } from '../../components/toast';
import { getDevicesCombined } from '../../devices/actions';
import { showAlert } from '../../platform/alert';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import type { Order } from '../records';
import { keepOrder } from '../setters';
import { setSubscriptionDeviceId } from '../store/actions';
import { includedYear } from './includedRoad';
import { forget, forgetPhoto, isStillHis, store } from './keeping';

/** With the photo if the backend has it; "refused" when it says that the tracker is taken. */
export type Creation = { id: number; photo: Order['photo'] } | 'refused';

const fieldsOf =
  (order: Order): Step<Record<string, string>> =>
  dispatch => {
    if (order.road === 'included') return dispatch(includedYear(order));
    const { name, icon, uniqueId, model, color } = order.form;
    // The default is for a missing id only: an order that buyInStore has paid carries the text
    // 'false', and that is sent as it stands.
    const { paymentId = '0', tracker } = order;
    return { name, icon, uniqueId, model, color, paymentIntentId: paymentId, phone: tracker.phone };
  };

/** False when the list did not come. */
const ownDevices =
  (): Step<Promise<{ id: number; name: string; uniqueId?: string }[] | false>> =>
  async (dispatch, getState) =>
    (await dispatch(getDevicesCombined())) &&
    getState().devicesReducer.devices.filter(({ myDevice }) => myDevice);

const tellRefusal =
  (order: Order, message: string): Step<Creation | undefined> =>
  dispatch => {
    const { form, road } = order;
    dispatch(keepOrder({ ...order, isCreationSent: true, isRefused: true }));
    // The limit concerns the user and not this tracker, so he is told here and the result is
    // undefined instead of 'refused'.
    if (message.includes('User device limit reached')) {
      showAlert(i18n.t('addDevice.error.deviceLimit'));
      return;
    }
    if (road === 'included')
      dispatch(sendDeviceRegisterError({ IMEI: form.uniqueId, error: message }));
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

/**
 * Makes the tracker one of the user's devices. A refusal, or no answer, may follow a try that has worked:
 * his own list of devices tells.
 */
export const createDevice =
  (order: Order): Step<Promise<Creation | undefined>> =>
  async dispatch => {
    const { form } = order;
    // `create` and `read` leave their findings in these two variables, which are read after
    // createOnce has ended.
    let refusal = '';
    let own: Awaited<ReturnType<ReturnType<typeof ownDevices>>> = false;
    const read = (): ReturnType<typeof ownDevices> => async dispatch => {
      own = await dispatch(ownDevices());
      return own;
    };
    const create = () =>
      backendSend({
        method: 'handleSubmitForm RegisterDevice',
        path: 'devices/create',
        fields: dispatch(fieldsOf(order)),
        options: { inSession: true },
        accepts: reply => {
          const { data } = reply;
          // Set anew with each reply, so an earlier refusal does not outlive a later answer.
          // Status 400 without a message gives '400', which still counts as a refusal.
          refusal = isObject(data) && data.status === 400 ? String(data.message ?? '400') : '';
          return isStatus200Reply(reply);
        },
        pick: ({ data }) => isObject(data) && data.id,
        reply: number,
      });
    const isSame = ({ uniqueId }: { uniqueId?: string }) => uniqueId === form.uniqueId;
    // The flag is read from the order as passed in, so it speaks of earlier tries and not of this
    // one. After such a try the tracker may exist already, so an empty list can't be claimed.
    const attempts = { sent: [form], known: order.isCreationSent ? undefined : [] };

    // Awaited before the request: if the app ends midway, the next try knows that this one may
    // have worked.
    await dispatch(store({ ...order, isCreationSent: true, isRefused: false }));
    const way = { create, read, isSame };
    const made = await dispatch(createOnce(way, attempts));
    if (!made) {
      if (!dispatch(isStillHis(order))) return;
      // A refusal counts only if the list came too. An empty list will do, but false leaves open
      // whether an earlier try has worked, and then the general message is shown.
      if (refusal && own) return dispatch(tellRefusal(order, refusal));
      showFailure('errors.common.message');
      return;
    }
    dispatch(forget(order));
    if (order.road === 'store') dispatch(setSubscriptionDeviceId(order.userId, made.id));
    const photo = await dispatch(sendPhoto(made.id, order.photo));
    // Asked again, as the user may have changed during the upload.
    if (!dispatch(isStillHis(order))) return;
    dispatch(getDevicesCombined());
    return { id: made.id, photo };
  };
