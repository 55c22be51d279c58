import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { correctPhone } from '../phoneBook';
import type { PhoneContactRecord } from '../records';
import { NumberDialog } from './NumberDialog';

type Props = {
  contact: PhoneContactRecord;
  isVisible: boolean;
  onClosePress: () => void;
  /** Gets the contact with the new number. */
  onUpdated: (contact: PhoneContactRecord) => void;
};

/** Corrects a contact's number, in the app and in the phone's address book. */
export const FixWrongNumber = ({ contact, isVisible, onClosePress, onUpdated }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const save = async (phone: string) => {
    const corrected = await dispatch(correctPhone(contact, phone, onClosePress));
    // A user who has closed the dialog meanwhile may have opened another contact.
    if (corrected && isMounted()) onUpdated(corrected);
  };
  if (!isVisible) return null;
  return (
    <NumberDialog
      title={contact.name}
      phone={contact.phone}
      hint={t('contacts.phoneWillBeAdded')}
      action={t('save')}
      onSend={save}
      onClose={onClosePress}
    />
  );
};
