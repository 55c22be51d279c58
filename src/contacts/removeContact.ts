import { activity } from '../api/activities';
import { logAction } from '../api/log';
import { isGone } from '../api/lostAnswers';
import { ask } from '../components/ConfirmationModalNew';
import { showOutcome } from '../components/toast';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { deleteContact, deleteGuestContact, getContacts } from './actions';
import type { ContactRecord } from './records';

/** The name under which the activity log stores the contact; it depends on the screen. */
type LogName = 'data' | 'activeContact';

const listContacts = (): Step<Promise<ContactRecord[] | false>> => async dispatch => {
  const reply = await dispatch(getContacts());
  return reply ? reply.contacts.flatMap(({ data }) => data) : false;
};

/**
 * Removes a contact. Asks first and tells how it went. False when the user has said no, else true,
 * even after a failure.
 */
export const removeContact =
  (contact: ContactRecord, logName: LogName): Step<Promise<boolean>> =>
  async dispatch => {
    const { id, contact_user_id = 0, guest, name } = contact;
    const isSure = await ask({
      label: i18n.t('contacts.remove.title'),
      messages: [{ message: i18n.t('contacts.remove.message', { name }) }],
      confirmText: i18n.t('button.remove'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return false;
    const payload = JSON.stringify({ [logName]: contact });
    dispatch(logAction({ activityId: activity.contactDeleted, payload }));
    const isDone =
      (await dispatch(guest ? deleteGuestContact(id) : deleteContact(contact_user_id))) ||
      (await dispatch(isGone(listContacts(), id)));
    dispatch(getContacts());
    showOutcome(isDone, 'contacts.deleted', 'contacts.notDeleted', name);
    return true;
  };
