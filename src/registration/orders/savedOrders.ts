import { keptPhotos } from '../../platform/keptPhotos';
import { secureStore } from '../../platform/secureStore';
import { saveState } from '../../store/persistence';
import type { RootState, Step } from '../../store/types';
import type { Order } from '../records';
import { dropOrder, keepOrder } from '../setters';

/** What the signed-in user has begun to pay for this tracker. */
export const orderOf = (
  { subscriptionReducer, userReducer }: RootState,
  imei: string,
): Order | undefined =>
  subscriptionReducer.orders.find(
    ({ userId, form }) => userId === userReducer.data.id && form.uniqueId === imei,
  );

/** `orderOf` for a step. */
export const begunOrder =
  (imei: string): Step<Order | undefined> =>
  (_dispatch, getState) =>
    orderOf(getState(), imei);

/** Nothing is done or told in the name of whoever has signed in meanwhile. */
export const isStillHis =
  ({ userId }: Order): Step<boolean> =>
  (_dispatch, getState) =>
    getState().userReducer.data.id === userId;

/** Where the secret of the order's charge lies: whoever knows it can pay, and see how it went. */
export const secretName = ({ userId, form }: Order) => `charge.${userId}.${form.uniqueId}`;

/** Ends once the order is written to the phone's storage: the app may be closed at any moment. */
export const saveOrder =
  (order: Order): Step<Promise<void>> =>
  async dispatch => {
    dispatch(keepOrder(order));
    await saveState();
  };

/** The order's photo stays until the user signs out, as he may begin the same order again. */
export const forgetOrder =
  (order: Order): Step =>
  dispatch => {
    dispatch(dropOrder(order));
    secureStore.remove(secretName(order)).catch(() => undefined);
  };

/** Gives the photo at an address that lasts. */
export const keepPhoto = async (photo?: Order['photo']): Promise<Order['photo']> => {
  if (!photo) return null;
  const { uri } = await keptPhotos.keep(photo).catch(() => photo);
  return { ...photo, uri };
};

export const forgetPhoto = (photo?: Order['photo']) => {
  if (photo) keptPhotos.forget(photo);
};
