/*
 * Lists people from the phone's address book by section and starts an invitation when one is
 * pressed. Mounting triggers a check of the phone contacts, and the rows come from the store. The
 * parent sends the invitations; this component only picks the way and opens a dialog when the
 * number has to be corrected first.
 */
import { memo, type ReactElement, useDeferredValue, useEffect, useState } from 'react';
import { getImageSource } from '../../components/avatars';
import { showErrorMessage } from '../../components/toast';
import { showAlert } from '../../platform/alert';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { invitePhoneContact, wayTo, wrongNumber } from '../invite';
import { checkPhoneContacts } from '../phoneBook';
import type { PhoneContactRecord } from '../records';
import { phoneContactsSections$ } from '../selectors';
import { ContactCard } from './ContactCard';
import { NumberDialog } from './NumberDialog';
import { SectionedContacts } from './SectionedContacts';

type RowProps = { data: PhoneContactRecord; onPress: (contact: PhoneContactRecord) => void };

/**
 * Memoized for long lists: a row draws again only when its contact or `onPress` changes, so the
 * handler given to it should keep its identity.
 */
const PhoneContactRow = memo(({ data, onPress }: RowProps) => (
  <ContactCard
    name={data.name}
    imageSource={data.isUser ? getImageSource({}) : undefined}
    dot={data.invited ? colors.green2 : colors.grey}
    isPending={data.invited}
    onPress={() => onPress(data)}
  />
));

type Props = {
  search: string;
  /** True while an invitation is on its way. */
  isBusy: boolean;
  /** Sends an invitation. Gives true when it has arrived. */
  onInvite: (invitation: Step<Promise<boolean>>) => Promise<boolean>;
  header: ReactElement;
};

/** People of the phone's address book who are no contacts yet. */
export const PhoneContactList = ({ search, isBusy, onInvite, header }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const sections = useAppSelector(phoneContactsSections$);
  // The contact whose number is being corrected; undefined while no dialog is open.
  const [wrong, setWrong] = useState<PhoneContactRecord>();

  useEffect(() => {
    dispatch(checkPhoneContacts());
  }, [dispatch]);

  // The order of the cases matters. Anything but an explicit false in `invited`, undefined
  // included, counts as invited. Next, an id or a usable way is enough to send. A number that
  // gives no such way opens the dialog, and with no number either there is only a message.
  const choose = useFn((contact: PhoneContactRecord) => {
    const { id, name, phone, invited } = contact;
    if (isBusy) return;
    if (invited !== false) showAlert(t('contacts.youAlreadyInvited'));
    else if (id || wayTo(contact)) onInvite(invitePhoneContact(contact));
    else if (phone) setWrong(contact);
    else showErrorMessage(t('contacts.noValidContacts', { name }));
  });

  const sendTo = async (phone: string) => {
    // The dialog closes only once the invitation has arrived; after a failure it stays open with
    // the number for another try.
    if (wrong && (await onInvite(invitePhoneContact(wrong, phone)))) setWrong(undefined);
  };

  // The dialog is mounted only while `wrong` is set, so after closing it starts anew with the next
  // contact's number.
  return (
    <>
      <SectionedContacts
        sections={sections}
        // Deferred, because thousands may be listed and typing must not wait for them.
        search={useDeferredValue(search)}
        initialNumToRender={12}
        windowSize={7}
        keyExtractor={({ record_id }) => record_id}
        ListHeaderComponent={header}
        renderItem={({ item }) => <PhoneContactRow data={item} onPress={choose} />}
      />
      {wrong && (
        <NumberDialog
          title={wrongNumber(wrong.name)}
          phone={wrong.phone}
          action={t('button.yesSend')}
          onSend={sendTo}
          onClose={() => setWrong(undefined)}
        />
      )}
    </>
  );
};
