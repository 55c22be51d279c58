import { CommonActions, useNavigation } from '@react-navigation/native';
import { showToast, toastConfigs } from '../components/toast';
import { isVehicle } from '../devices/models';
import { i18n } from '../resources/i18n';
import type { MainParams } from '../resources/navigation';
import { useMounted } from '../resources/utils/hooks';
import { forgetPhoto } from './orders/keeping';
import type { Order, RegistrationForm } from './records';

const wayHere: (keyof MainParams)[] = ['RegisterDevice', 'DataPlan'];

/** For a user who has gone elsewhere meanwhile. */
export const tellArrival = ({ name }: RegistrationForm, photo: Order['photo']) => {
  forgetPhoto(photo);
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
  const isMounted = useMounted();
  return (form: RegistrationForm, photo: Order['photo']) => {
    const isSeen = isMounted() && navigation.isFocused();
    if (!isSeen) tellArrival(form, photo);
    if (!isMounted()) return;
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
