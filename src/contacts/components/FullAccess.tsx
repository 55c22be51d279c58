import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { DropSetting } from '../../components/DropSetting';
import { SwitchSetting } from '../../components/SwitchSetting';
import { sharedDevices$ } from '../../devices/selectors';
import { i18n, useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';

const explain = () =>
  ConfirmationModalNew.show({
    label: i18n.t('contacts.adminSharing.hint.title'),
    messages: [{ message: i18n.t('contacts.adminSharing.hint.message') }],
    confirmText: i18n.t('ok'),
    onConfirm: () => undefined,
  });

type Props = {
  /** The trackers that can be commanded by now, by the ids of their settings. */
  given: number[];
  onSwitch: (deviceId: number, isGiven: boolean) => Promise<boolean>;
};

/** The rights to command single trackers, for whoever sees them already. */
export const FullAccess = ({ given, onSwitch }: Props) => {
  const { t } = useTranslation();
  const shared = useAppSelector(sharedDevices$);
  const label = t('contacts.shareDogsControl');
  const [only] = shared;
  if (!only) return null;
  if (shared.length === 1)
    return (
      <SwitchSetting
        label={label}
        value={given.length > 0}
        onSwitch={isGiven => onSwitch(only.id, isGiven)}
      />
    );
  return (
    <DropSetting
      label={label}
      onPressHint={explain}
      data={shared}
      extraData={given}
      keyExtractor={({ id }) => id}
      listStyle={{ gap: 8, paddingTop: 8, paddingLeft: 20 }}
      renderItem={({ id, name, data }) => (
        <SwitchSetting
          label={name}
          value={given.includes(data?.id ?? id)}
          onSwitch={isGiven => onSwitch(data?.id ?? id, isGiven)}
        />
      )}
    />
  );
};
