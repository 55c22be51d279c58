import type { PhotoChange } from '../components/photos';
import { isVehicle } from '../devices/models';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import type { ImeiCheckResult } from './checkAndPassImeiCode';
import { finishOrder } from './orders/finishOrder';
import { isPlanPaid, isPlanWanted } from './orders/planStatus';
import { forgetPhoto, keepPhoto, orderOf, saveOrder } from './orders/savedOrders';
import { stopAtLicence, tell, tellMissingData } from './orders/trouble';
import { checkSubmitted } from './recentCheck';
import type { Order, RegistrationForm } from './records';

export type NewDevice = {
  name: string;
  /** The IMEI. */
  uniqueId: string;
  /** Empty until the tracker is known. */
  model: string;
  icon: string | null;
  photo?: PhotoChange;
};

/** What a submitted form has led to. */
export type Registration = {
  /** In the last case the user has been told why. */
  is: 'planWanted' | 'created' | 'taken' | 'unanswered' | 'stopped';
  form: RegistrationForm;
  photo: Order['photo'];
};

/** Says what is wrong; only a tracker that is taken has a picture of its own, on the screen. */
export const explain = (answer: ImeiCheckResult) => {
  if (answer.is === 'refused') tell(answer.reason);
  if (answer.is === 'noAccount') tellMissingData();
  if (answer.is === 'unanswered') tell(i18n.t('errors.common.message'));
  return answer.is === 'registered' ? 'taken' : 'stopped';
};

/** An avatar is a dog or a vehicle: the wrong one goes. */
export const fittingIcon = ({ icon, model: before }: NewDevice, model: string) =>
  isVehicle({ model }) === isVehicle({ model: before }) ? (icon ?? '') : '';

const finish =
  (order: Order): Step<Promise<Registration>> =>
  async dispatch => {
    const { form, photo } = order;
    const creation = await dispatch(finishOrder(order));
    if (creation === 'refused') return { is: 'taken', form, photo };
    return creation
      ? { is: 'created', form, photo: creation.photo }
      : { is: 'stopped', form, photo };
  };

/** An order that was begun before: its tracker gets the name and the looks that are wanted now. */
const renew =
  (order: Order, device: NewDevice): Step<Promise<Order>> =>
  async dispatch => {
    const form = { ...order.form, name: device.name };
    const icon = fittingIcon(device, form.model);
    const renewed = { ...order, form };
    if (icon || device.photo) {
      forgetPhoto(order.photo);
      renewed.form = { ...form, icon };
      renewed.photo = await keepPhoto(device.photo);
    }
    await dispatch(saveOrder(renewed));
    return renewed;
  };

/**
 * Registers a tracker whose service is paid, or says that it needs a data plan first. What was begun for
 * this tracker before goes on from there, for the backends would call it registered.
 */
export const register =
  (device: NewDevice, isScanned: boolean): Step<Promise<Registration>> =>
  async (dispatch, getState) => {
    const { name, uniqueId, photo = null } = device;
    const begun = orderOf(getState(), uniqueId);
    if (begun) {
      const order = await dispatch(renew(begun, device));
      if (order.paidBy === 'included') return dispatch(finish(order));
      return { is: 'planWanted', form: order.form, photo: order.photo };
    }

    const answer = await dispatch(checkSubmitted(uniqueId, isScanned));
    const model = answer.is === 'fine' ? answer.model : '';
    const icon = fittingIcon(device, model);
    const form = { name, icon, uniqueId, model, phone: '', color: '' };
    // Whoever has left the form is only led back to it.
    if (answer.is === 'unanswered') return { is: 'unanswered', form, photo };
    if (answer.is !== 'fine') return { is: explain(answer), form, photo };

    const { license, phone, image, subscriptions, ...info } = answer.info;
    form.phone = phone;
    if (isPlanWanted(license)) return { is: 'planWanted', form, photo };
    if (!isPlanPaid(license)) {
      dispatch(stopAtLicence(uniqueId));
      return { is: 'stopped', form, photo };
    }
    const order: Order = {
      userId: Number(getState().userReducer.data.id),
      form,
      photo: await keepPhoto(photo),
      tracker: { image, model: info.model, phone, isVehicle: isVehicle({ model }) },
      paidBy: 'included',
      stage: 'unrecorded',
      includedPlanId: subscriptions[0]?.id,
    };
    return dispatch(finish(order));
  };
