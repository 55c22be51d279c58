import { ConfirmationModalNew } from '../components/ConfirmationModalNew';
import { i18n } from '../resources/i18n';
import type { DeviceRecord } from './records';

/** Tells why the map can't go to a tracker, and what helps. */
export const sayUnlocated = ({ myDevice }: DeviceRecord) =>
  ConfirmationModalNew.show({
    label: i18n.t('unableToLocale'),
    labelFontStyle: { fontSize: 21 },
    messages: [
      { message: i18n.t(myDevice ? 'deviceList.noDevicePosition' : 'noDogPositionAvailable') },
    ],
    messageFontStyle: { fontSize: 17, lineHeight: 23 },
    confirmText: i18n.t('ok'),
  });
