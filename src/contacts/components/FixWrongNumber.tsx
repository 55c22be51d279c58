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
  /** Takes the entry with its new number. */
  onUpdated: (contact: PhoneContactRecord) => void;
};

/** Corrects a number of the phone's address book, there and here. */
export const FixWrongNumber = ({ contact, isVisible, onClosePress, onUpdated }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const save = async (phone: string) => {
    const corrected = await dispatch(correctPhone(contact, phone, onClosePress));
    // Whoever has closed the dialog meanwhile may be at another entry by now.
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
