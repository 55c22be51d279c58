/*
 * Lets the user pick people for an existing group and adds them in one request. Members passed in
 * by the previous screen are not offered again. The shared picker gets its search, its filter and
 * its adding step from here.
 */
import { AddPeople } from '../../components/AddPeople';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { findUsers, getChat } from '../actions';
import { addChatGroupUsers } from '../groupActions';
import type { ChatUserRecord } from '../records';

/** Adds the chosen users, and fetches the group's members before its settings show again. */
const add =
  (groupId: number, chosen: ChatUserRecord[]): Step<Promise<boolean>> =>
  async dispatch => {
    const ids = chosen.map(({ id }) => id);
    // A refusal ends the step before the fetch, as the member list has not changed. Once the users
    // are added, the result stays true even if the fetch brings nothing.
    if (!(await dispatch(addChatGroupUsers(groupId, ids)))) return false;
    await dispatch(getChat({ kind: 'group', id: groupId }));
    return true;
  };

const GroupChatUsers = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { groupId, members } = useParams<'GroupChatUsers'>();
  return (
    <AddPeople
      title={t('groupChat.addUsers.title')}
      placeholder={t('searchUser')}
      find={pattern => dispatch(findUsers(pattern))}
      isOffered={({ id }) => members.every(member => member.id !== id)}
      add={chosen => dispatch(add(groupId, chosen))}
      failure="groupChat.addUsers.error"
    />
  );
};

export default GroupChatUsers;
