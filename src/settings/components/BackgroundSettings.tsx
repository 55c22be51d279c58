/*
 * Two switch rows whose shown value comes from a tracking hook, not from the press. A press first
 * dispatches a log action, then awaits the hook's own function, and resolves to false whatever
 * came of it.
 */
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { band } from '../../components/SettingBand';
import { SwitchSetting } from '../../components/SwitchSetting';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { useBackgroundTracking, useBatteryOptimization } from '../../tracking/usePhoneTracking';

export const BackgroundTracking = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isOn, turn } = useBackgroundTracking();
  const press = async (wish: boolean) => {
    const payload = JSON.stringify({ status: wish });
    // Logged before the switching starts, so the wish is noted even if turn fails. Switching on
    // gives the payload {"status":true}.
    dispatch(logAction({ activityId: activity.backgroundLocationSwitched, payload }));
    await turn(wish);
    return false;
  };
  return (
    <SwitchSetting
      containerStyle={band.first}
      label={t('appSettings.phonePosition')}
      value={isOn}
      onSwitch={press}
    />
  );
};

export const BatteryOptimization = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isOn, open, explain } = useBatteryOptimization();
  // Takes no wish, unlike the switch above: open gets no argument, so a press does the same
  // whether the row shows on or off.
  const press = async () => {
    dispatch(logAction({ activityId: activity.batterySettingsOpened }));
    await open();
    return false;
  };
  return (
    <SwitchSetting
      label={t('appSettings.batteryOptimization')}
      value={isOn}
      onSwitch={press}
      onPressHint={explain}
    />
  );
};
