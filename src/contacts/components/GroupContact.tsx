/*
 * Draws one member of a contact group as a row and settles which actions the row offers. The
 * signed-in user's own row has neither a press nor a chat action. A press on anybody else opens
 * the contact if the store lists that person, and otherwise a dialog. Removal is offered only with
 * a group id, and it asks for consent before it sends anything.
 */
import { userData$ } from '../../account/selectors';
import { isGone } from '../../api/lostAnswers';
import { getImageSource } from '../../components/avatars';
import { ask, ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { PersonRow } from '../../components/PersonRow';
import { showFailure } from '../../components/toast';
import { i18n } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { deleteGroupContact, getContactGroupContacts } from '../groupActions';
import { openChatWith, openContact } from '../open';
import type { ContactGroupMemberRecord } from '../records';

const removeMember =
  (groupId: number, { id, name }: ContactGroupMemberRecord): Step<Promise<void>> =>
  async dispatch => {
    const isSure = await ask({
      label: i18n.t('groups.removeContactTitle', { name }),
      confirmText: i18n.t('button.remove'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return;
    // The second request goes out only when the deletion gives a falsy result, so the failure
    // shows only when both do.
    const isDone =
      (await dispatch(deleteGroupContact(groupId, id))) ||
      (await dispatch(isGone(getContactGroupContacts(groupId), id)));
    if (!isDone) showFailure('contacts.errorMessage', { about: name });
  };

const tellUnknown = () =>
  ConfirmationModalNew.show({
    label: i18n.t('groups.notInContacts'),
    confirmText: i18n.t('button.ok'),
  });

type Props = {
  data: ContactGroupMemberRecord;
  /** The group from which the member can be removed; missing where nobody can be. */
  groupId?: number;
};

export const GroupContact = ({ data, groupId }: Props) => {
  // Without a `contact_user_id` the member's own `id` is looked up instead: a member with just id
  // 5 is known if 5 is in `contactsIds`.
  const { id, contact_user_id = id, name } = data;
  const dispatch = useAppDispatch();
  const isMe = useAppSelector(userData$).id === id;
  const isKnown = useAppSelector(({ contactsReducer }) =>
    contactsReducer.contactsIds.includes(contact_user_id),
  );
  return (
    <PersonRow
      name={name}
      imageSource={getImageSource(data)}
      onPress={isMe ? undefined : () => (isKnown ? dispatch(openContact(data)) : tellUnknown())}
      onChat={isMe ? undefined : () => dispatch(openChatWith(id, name))}
      onRemove={groupId === undefined ? undefined : () => dispatch(removeMember(groupId, data))}
    />
  );
};
