import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { forgetForm } from '../components/form/keptForm';
import { showToast, toastConfigs } from '../components/toast';
import { useWayOut } from '../components/useWayOut';
import { isVehicle } from '../devices/models';
import { i18n } from '../resources/i18n';
import type { MainParams } from '../resources/navigation';
import { createSignal } from '../resources/utils/createSignal';
import { useMounted, useOnChange } from '../resources/utils/hooks';
import { useAppDispatch } from '../store/hooks';
import { forgetPhoto } from './orders/savedOrders';
import type { Order, RegistrationForm } from './records';

const wayHere: (keyof MainParams)[] = ['RegisterDevice', 'DataPlan'];

/** The IMEI of the last tracker that was added while its user was elsewhere. */
const lastTold = createSignal('');

/** Tells of the new device when its user has gone to another screen meanwhile. */
export const tellArrival = ({ name, uniqueId }: RegistrationForm, photo: Order['photo']) => {
  forgetPhoto(photo);
  lastTold.set(uniqueId);
  showToast({
    ...toastConfigs.success,
    title: `${i18n.t('deviceList.deviceAdded1')} ${i18n.t('deviceList.deviceAdded2')}`,
    textBody: name,
  });
};

/**
 * Shows the new device, or only tells of it when the user has gone elsewhere. There is no way back to the
 * screens that have led to it.
 */
export const useArrival = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  return (form: RegistrationForm, photo: Order['photo']) => {
    const isSeen = isMounted() && navigation.isFocused();
    if (!isSeen) tellArrival(form, photo);
    if (!isMounted()) return;
    // After a restart of the app the form is only stored, and would show this tracker again.
    dispatch(forgetForm(['RegisterDevice']));
    const { name, uniqueId, icon, model } = form;
    const params = { name, uniqueId, icon, photo, isVehicle: isVehicle({ model }) };
    const added = isSeen ? [{ name: 'DeviceAddingSuccessfull', params }] : [];
    navigation.dispatch(state => {
      const others = state.routes.filter(route => !wayHere.includes(route.name as never));
      const routes = [...others, ...added];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  };
};

/** Closes the form of a tracker that is added while its user is back there from the plans. */
export const useLateArrival = (imei: string) => {
  const [isAdded, setAdded] = useState(false);
  useOnChange(lastTold.useValue(), added => setAdded(added !== '' && added === imei));
  useWayOut(isAdded);
};
