import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { DropSetting } from '../../components/DropSetting';
import { SwitchSetting } from '../../components/SwitchSetting';
import type { DeviceRecord } from '../../devices/records';
import { rawDevices$, sharedDevices$ } from '../../devices/selectors';
import { i18n, useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';

const explain = () =>
  ConfirmationModalNew.show({
    label: i18n.t('contacts.adminSharing.hint.title'),
    messages: [{ message: i18n.t('contacts.adminSharing.hint.message') }],
    confirmText: i18n.t('ok'),
  });

type Props = {
  /** The trackers that the contact or group may command, by the ids of their settings. */
  given: number[];
  onSwitch: (deviceId: number, isGiven: boolean) => Promise<boolean>;
  onEndAll: () => Promise<boolean>;
};

const settingsId = ({ id, data }: DeviceRecord) => data?.id ?? id;

/**
 * Switches for the right to command single trackers, which a contact or a group sees already. A
 * given right stays in sight when its tracker is no longer shared, so that it can be taken back.
 */
export const FullAccess = ({ given, onSwitch, onEndAll }: Props) => {
  const { t } = useTranslation();
  const shared = useAppSelector(sharedDevices$);
  const trackers = useAppSelector(rawDevices$).filter(
    device => shared.includes(device) || (device.myDevice && given.includes(settingsId(device))),
  );
  const label = t('contacts.shareDogsControl');
  const [only] = trackers;
  if (!only && given.length === 0) return null;
  if (trackers.length < 2)
    return (
      <SwitchSetting
        label={label}
        value={given.length > 0}
        onSwitch={isGiven => (isGiven ? onSwitch(only.id, true) : onEndAll())}
      />
    );
  return (
    <DropSetting
      label={label}
      onPressHint={explain}
      data={trackers}
      extraData={given}
      keyExtractor={({ id }) => id}
      listStyle={{ gap: 8, paddingTop: 8, paddingLeft: 20 }}
      renderItem={device => (
        <SwitchSetting
          label={device.name}
          value={given.includes(settingsId(device))}
          onSwitch={isGiven => onSwitch(settingsId(device), isGiven)}
        />
      )}
    />
  );
};
