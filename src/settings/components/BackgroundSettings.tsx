import { useRef, useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { useAppState } from '../../components/AppStateProvider';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { band } from '../../components/SettingBand';
import { SwitchSetting } from '../../components/SwitchSetting';
import { backgroundLocation } from '../../platform/backgroundLocation';
import { useTranslation } from '../../resources/i18n';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { followPermission, switchAlways } from '../../tracking/allowAlways';

/** At first, and whenever the user comes back: the system's settings may have changed meanwhile. */
const useEachReturn = (onReturn: () => void) => {
  useOnChange(useAppState() === 'active', isActive => {
    if (isActive) onReturn();
  });
};

export const BackgroundTracking = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(({ userReducer }) => userReducer.backgroundGeoLocationActive);
  /** The user was sent to the system's settings, where the permission may change at any return. */
  const wasSent = useRef(false);
  useEachReturn(() => {
    if (wasSent.current) dispatch(followPermission()).catch(() => undefined);
  });

  const turn = async (wish: boolean) => {
    const payload = JSON.stringify({ status: wish });
    dispatch(logAction({ activityId: activity.backgroundLocationSwitched, payload }));
    if (await dispatch(switchAlways(wish))) wasSent.current = true;
    return false;
  };

  return (
    <SwitchSetting
      containerStyle={band.first}
      label={t('appSettings.phonePosition')}
      value={isOn}
      onSwitch={turn}
    />
  );
};

/** Shows what the phone does. Only the system's own page changes it. */
export const BatteryOptimization = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isExempt, setExempt] = useState(true);
  useEachReturn(() => {
    backgroundLocation.isExemptFromBatterySaving().then(setExempt, () => undefined);
  });

  const open = async () => {
    dispatch(logAction({ activityId: activity.batterySettingsOpened }));
    await backgroundLocation.openBatterySettings().catch(() => undefined);
    return false;
  };
  const explain = () =>
    ConfirmationModalNew.show({
      label: t('appSettings.batteryOptimization'),
      messages: [{ message: t('appSettings.switchOnDescription') }],
      confirmText: t('ok'),
      onConfirm: () => undefined,
    });

  return (
    <SwitchSetting
      label={t('appSettings.batteryOptimization')}
      value={!isExempt}
      onSwitch={open}
      onPressHint={explain}
    />
  );
};
