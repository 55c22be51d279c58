/*
 * Offers contacts to add to the open group. AddPeople gets one function to find candidates and one
 * to add the chosen ones, and both work on the group that is active in the store.
 */
import { AddPeople } from '../../components/AddPeople';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContactsForGroup, updateContactGroupContacts } from '../groupActions';
import { accountOf } from '../records';

const ContactsForGroup = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The 0 makes groupId a number even when no group is open, for both calls below.
  const groupId = useAppSelector(state => state.contactsReducer.activeGroup?.id) ?? 0;
  return (
    <AddPeople
      title={t('groups.addContacts')}
      placeholder={t('contacts.searchContacts')}
      isOffered={accountOf}
      keyOf={accountOf}
      find={pattern => dispatch(getContactsForGroup(groupId, pattern))}
      add={chosen =>
        dispatch(
          updateContactGroupContacts(
            groupId,
            chosen.flatMap(contact => accountOf(contact) ?? []),
          ),
        )
      }
      failure="contacts.errorMessage"
      read="getContactsForGroup"
      emptyText={t('contacts.noContactsToAdd')}
    />
  );
};

export default ContactsForGroup;
