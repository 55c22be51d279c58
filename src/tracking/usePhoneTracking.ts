import { useRef, useState } from 'react';
import { useAppState } from '../components/AppStateProvider';
import { ConfirmationModalNew } from '../components/ConfirmationModalNew';
import { backgroundLocation } from '../platform/backgroundLocation';
import { i18n } from '../resources/i18n';
import { useOnChange } from '../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { followPermission, switchAlways } from './allowAlways';

/** At first, and whenever the user comes back: the system's settings may have changed meanwhile. */
const useEachReturn = (onReturn: () => void) =>
  useOnChange(useAppState() === 'active', isActive => {
    if (isActive) onReturn();
  });

/** Whether the phone is tracked while the app is closed. */
export const useBackgroundTracking = () => {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(({ userReducer }) => userReducer.backgroundGeoLocationActive);
  /** The user was sent to the system's settings, where the permission may change at any return. */
  const wasSent = useRef(false);
  useEachReturn(() => {
    if (wasSent.current) dispatch(followPermission()).catch(() => undefined);
  });
  const turn = async (wish: boolean) => {
    if (await dispatch(switchAlways(wish))) wasSent.current = true;
  };
  return { isOn, turn };
};

const explain = () =>
  ConfirmationModalNew.show({
    label: i18n.t('appSettings.batteryOptimization'),
    messages: [{ message: i18n.t('appSettings.switchOnDescription') }],
    confirmText: i18n.t('ok'),
  });

/** Whether the phone may end the tracking to spare its battery. Only the system's own page changes it. */
export const useBatteryOptimization = () => {
  const [isExempt, setExempt] = useState(true);
  useEachReturn(() => {
    backgroundLocation.isExemptFromBatterySaving().then(setExempt, () => undefined);
  });
  const open = () => backgroundLocation.openBatterySettings().catch(() => undefined);
  return { isOn: !isExempt, open, explain };
};
