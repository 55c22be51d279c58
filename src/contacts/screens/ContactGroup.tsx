/*
 * Shows the open contact group with its settings, owner and members. `ContactGroup` takes the
 * group from the store and mounts `OpenGroup` for it, which reads the members, passes the group
 * down to its parts and forgets it on closing. Changes go out as dispatched steps, and what is
 * drawn comes from the store. Whether the user owns the group is decided by comparing `user_id`
 * with his account; the owner alone gets the code and the button for adding people.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { chooseChat } from '../../chat/open';
import { setActiveChatType } from '../../chat/setters';
import { followLink } from '../../components/followLink';
import { AddPeopleButton } from '../../components/form/AddPeopleButton';
import { EndButton } from '../../components/form/BigButton';
import { SavedName } from '../../components/form/SavedName';
import { List } from '../../components/List';
import { OwnGroupPicture } from '../../components/photos/OwnGroupPicture';
import { QrCodeButton } from '../../components/QrCodeButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { showFailure, showSuccess } from '../../components/toast';
import { useFresh } from '../../components/useFresh';
import { useWayOutOfUnlisted } from '../../components/useWayOut';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useBusy } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { ActionTile } from '../components/ActionTile';
import { GroupContact } from '../components/GroupContact';
import { SharingSwitches } from '../components/SharingSwitches';
import { endGroup } from '../endGroup';
import {
  deleteContactGroupPhoto,
  getContactGroupContacts,
  getContactGroups,
  updateContactGroupName,
  uploadContactGroupPhoto,
} from '../groupActions';
import { writePayload } from '../qrPayload';
import type { ContactGroupRecord } from '../records';
import { setActiveGroup } from '../setters';
import { groupPeer } from '../sharing';

type Props = { group: ContactGroupRecord };

/** Forgets the open group, unless it is another one by now. */
const closeGroup =
  (groupId: number): Step =>
  (dispatch, getState) => {
    // Asks for the state at the moment of closing. If group 7 closes after group 8 was opened,
    // `activeGroup` is already 8 and must stay, or the new screen would lose its group.
    if (getState().contactsReducer.activeGroup?.id === groupId) dispatch(setActiveGroup(null));
  };

/**
 * Tells how the renaming went and also returns it, so that the name field, which is given this
 * step, can learn the outcome.
 */
const rename =
  (groupId: number, name: string): Step<Promise<boolean>> =>
  async dispatch => {
    const isDone = await dispatch(updateContactGroupName(groupId, name));
    if (isDone) showSuccess('groups.message.groupNameChanged', { title: 'groups.message.done' });
    else
      showFailure('groups.message.groupNameChangedFalse', {
        title: 'groups.message.error',
        lasts: 2500,
      });
    // Runs after a failure too, so the list shows the name the backend really has. It isn't
    // awaited, so the result doesn't wait for it.
    dispatch(getContactGroups());
    return isDone;
  };

const Tiles = ({ group: { name, chat_id, contacts } }: Props) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  // A group with a `chat_id` opens its chat directly. Without one the user lands in the list of
  // chats, with the type set to groups. Either way the store is changed before `navigate`, so the
  // next screen starts from the right choice.
  const chat = () => {
    if (chat_id) dispatch(chooseChat({ kind: 'group', id: chat_id, name }));
    else dispatch(setActiveChatType('group'));
    navigate(chat_id ? 'Chat' : 'ChatList');
  };
  // The empty array makes `flatMap` drop members without an e-mail: "a", undefined and "b" give
  // "a, b". The owner isn't among `contacts`, so his address is left out.
  const addresses = contacts.flatMap(({ email }) => email || []).join(', ');
  return (
    <View style={styles.tiles}>
      <ActionTile
        label={t('contacts.chat')}
        icon={<images.ChatOrange width={28} height={28} />}
        onPress={chat}
      />
      <ActionTile
        label={t('contacts.email')}
        icon={<MaterialCommunityIcons name="email" size={28} color={colors.yelow} />}
        onPress={() => followLink({ type: 'mail', value: addresses })}
      />
    </View>
  );
};

/**
 * The settings lie in two places: the owner's on the group itself, a member's on his own entry in
 * `contacts`. Reading the group's fields for a member would show him the owner's settings.
 */
const Switches = ({ group, userId }: Props & { userId: number }) => {
  const { isFocused } = useNavigation();
  const controlled = useAppSelector(state => state.contactsReducer.activeGroupAdminDevices);
  // Undefined for the owner, who isn't in `contacts`, and for a member whose entry isn't there;
  // both switches then show as off for that member.
  const own = group.contacts.find(({ contact_user_id }) => contact_user_id === userId);
  const isMine = group.user_id === userId;
  return (
    <SharingSwitches
      peer={groupPeer(group, userId, isFocused)}
      seesMe={Boolean(isMine ? group.user_sharing : own?.group_user_sharing)}
      seesDogs={Boolean(isMine ? group.dogs_sharing : own?.group_dogs_sharing)}
      controlled={controlled}
    />
  );
};

/**
 * Owner and member take the same path through `endGroup`, and only the button's text differs here.
 * `goBack` is handed over rather than called, so leaving the screen is up to that step.
 */
const GroupButtons = ({ group, isMine }: Props & { isMine: boolean }) => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const dispatch = useAppDispatch();
  return (
    <View style={styles.part}>
      {isMine && (
        <AddPeopleButton onPress={() => navigate('ContactsForGroup')}>
          {t('groups.addContacts')}
        </AddPeopleButton>
      )}
      <EndButton onPress={() => dispatch(endGroup(group, goBack))}>
        {t(isMine ? 'button.deleteGroup' : 'button.leaveGroup')}
      </EndButton>
    </View>
  );
};

const OpenGroup = ({ group }: Props) => {
  const { id, name, photo, user_id, owner, contacts } = group;
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { id: userId = 0 } = useAppSelector(userData$);
  const isMine = user_id === userId;
  // `activeGroup` is kept apart from the list of groups, so a group being open doesn't prove that
  // it still exists. Its absence from `contactGroups` is what counts as gone.
  const isListed = useAppSelector(({ contactsReducer }) =>
    contactsReducer.contactGroups.some(listed => listed.id === id),
  );
  useWayOutOfUnlisted(isListed, 'groups.gone');
  const [refreshing, whileRefreshing] = useBusy();

  // Shared by `useFresh` and the list's own `load`, so `refreshing` covers both ways of reading
  // the members.
  const fetchMembers = () => whileRefreshing(dispatch(getContactGroupContacts(id)));
  useFresh(fetchMembers);
  // The effect does nothing but return its cleanup, which runs on unmounting or when the id
  // changes. `void` drops the result of the dispatch, as a cleanup has nothing to return.
  useEffect(() => () => void dispatch(closeGroup(id)), [dispatch, id]);

  // The code must be one that `readPayload` accepts, so its text comes from `writePayload`: group
  // 7 gives {"id": "7", "type": "group"}.
  const showCode = () =>
    navigate('QrCodeScreen', {
      title: t('qrCodes.contactGroup.title', { group: name }),
      text: t('qrCodes.description'),
      value: writePayload('group', id),
    });

  // The rows of members get the group's id only when the user owns the group, and the owner's row
  // in the header goes without it.
  return (
    <ScreenFrame
      bgFill
      title={t('groups.groups')}
      renderRight={isMine && <QrCodeButton onPress={showCode} />}
    >
      <List
        data={contacts}
        contentContainerStyle={styles.list}
        load={fetchMembers}
        refreshing={refreshing}
        read="getContactGroupContacts"
        emptyText={t('groups.noContactsInGroup')}
        renderItem={({ item }) => <GroupContact data={item} groupId={isMine ? id : undefined} />}
        ListHeaderComponent={
          <View style={styles.part}>
            <OwnGroupPicture
              kind="group"
              photo={photo}
              name={name}
              isMine={isMine}
              upload={next => dispatch(uploadContactGroupPhoto(id, next))}
              remove={() => dispatch(deleteContactGroupPhoto(id))}
            />
            <SavedName
              label={t('groups.name')}
              name={name}
              isMine={isMine}
              rename={next => dispatch(rename(id, next))}
            />
            <Tiles group={group} />
            <Switches group={group} userId={userId} />
            <SectionTitle>{t('groups.owner')}</SectionTitle>
            {owner && <GroupContact data={owner} />}
            <SectionTitle>{t('contacts.contacts')}</SectionTitle>
          </View>
        }
        ListFooterComponent={<GroupButtons group={group} isMine={isMine} />}
        ListFooterComponentStyle={{ marginTop: 12 }}
      />
    </ScreenFrame>
  );
};

/**
 * Draws nothing while no group is open. The key mounts `OpenGroup` anew for another group, so its
 * busy state starts fresh and the cleanup for the former group runs; by then the store holds the
 * new group, which is why `closeGroup` compares ids.
 */
const ContactGroup = () => {
  const group = useAppSelector(state => state.contactsReducer.activeGroup);
  return group && <OpenGroup key={group.id} group={group} />;
};

const styles = StyleSheet.create({
  list: { padding: 20, gap: 8 },
  part: { gap: 12 },
  tiles: { flexDirection: 'row', gap: 10 },
});

export default ContactGroup;
