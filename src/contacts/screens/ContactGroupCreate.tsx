/*
 * Gathers a name, a choice of contacts and an optional photo in one form and turns them into a
 * contact group on the backend. Sending takes two stages: create makes the group or brings an
 * earlier one in line with the form, then the photo is uploaded under the id that create gave.
 * Both stages depend on progress, which is part of the form's values and is written through note
 * while sending runs. A failed try can therefore be repeated without starting over.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { type Attempts, createOnce, nextAttempts } from '../../api/lostAnswers';
import type { Note } from '../../components/form/keptForm';
import { isFilled } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { NewGroup } from '../../components/NewGroup';
import type { PhotoChange } from '../../components/photos';
import { GroupPicture } from '../../components/photos/GroupPicture';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useBusy, useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getContactsList } from '../actions';
import {
  createContactGroup,
  getContactGroups,
  updateContactGroupContacts,
  updateContactGroupName,
  uploadContactGroupPhoto,
} from '../groupActions';
import { accountOf, type ContactRecord } from '../records';

type Group = { name: string; chosen: ContactRecord[] };

/**
 * The photo stands apart from Group because it needs the id of a finished group and goes out in a
 * request of its own.
 */
type Values = Group & {
  photo: PhotoChange;
  /**
   * How far the creation has come. Another try goes on from there, so that no second group is made.
   */
  progress: { attempts?: Attempts<Group>; groupId?: number };
};

const start: Values = { name: '', photo: undefined, chosen: [], progress: {} };

/**
 * Contacts without a contact_user_id drop out, since flatMap flattens the empty array to nothing:
 * ids 3, undefined and 5 give [3, 5].
 */
const idsOf = ({ chosen }: Group) => chosen.flatMap(({ contact_user_id }) => contact_user_id ?? []);

/** Creates the group. Gives its id once the backend has it as it stands in the form. */
const create =
  (
    { name, chosen, progress: { attempts: earlier } }: Values,
    note: Note<Values>,
  ): Step<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const group = { name, chosen };
    // The ids keep the order in which the contacts were chosen. The comparison further down is of
    // joined texts, so 3,5 and 5,3 count as different and lead to an update.
    const userIds = idsOf(group);
    const attempts = nextAttempts(earlier, group, getState().contactsReducer.contactGroups);
    // This has to be noted before the request goes out. If the answer gets lost, the next try
    // finds these attempts in the form and hands them to nextAttempts.
    note({ progress: { attempts } });
    const way = {
      create: (wanted: Group) => createContactGroup(wanted.name, idsOf(wanted)),
      read: getContactGroups,
    };
    // Besides the id, the result tells in made.as with which name and contacts the group was
    // created. If these differ from the form, the updates below follow, the name first; a failed
    // name update skips the one for the contacts.
    const made = await dispatch(createOnce(way, attempts));
    // An earlier try may have created the group before the form was changed.
    const isRight =
      made &&
      (made.as.name === name || (await dispatch(updateContactGroupName(made.id, name)))) &&
      (String(idsOf(made.as)) === String(userIds) ||
        (await dispatch(updateContactGroupContacts(made.id, userIds))));
    const payload = JSON.stringify({ groupName: name, contactIds: userIds });
    dispatch(logAction({ activityId: activity.groupCreated, payload }));
    dispatch(getContactGroups());
    if (!isRight) return;
    // From here on send skips create and goes straight to the photo, so a failed upload can be
    // repeated alone.
    note({ progress: { groupId: made.id } });
    return made.id;
  };

const useGroupForm = () => {
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  return useForm({
    start,
    rules: { name: [[isFilled, 'groups.error.name']] },
    shows: ({ isTried }) => isTried,
    keptAs: ['ContactGroupCreate'],
    send: async (values, note) => {
      // An id noted by an earlier try wins over creating. Without a photo the outcome depends on
      // the id alone.
      const groupId = values.progress.groupId ?? (await dispatch(create(values, note)));
      if (!groupId || !values.photo) return Boolean(groupId);
      const isStored = await dispatch(uploadContactGroupPhoto(groupId, values.photo));
      dispatch(getContactGroups());
      return isStored;
    },
    // After a failure the screen stays open, so the user can send the same form again.
    onAnswer: isDone => {
      if (isDone) goBack();
      else showFailure('contacts.errorMessage');
    },
  });
};

const ContactGroupCreate = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The list below uses accountOf both as filter and as key, so a contact for which it gives
  // nothing cannot be chosen.
  const contacts = useAppSelector(state => state.contactsReducer.contactsList);
  const [refreshing, whileRefreshing] = useBusy();
  const form = useGroupForm();
  const { photo, progress } = form.values;
  // Once the group is made, the choice of contacts is disabled: send no longer calls create, so a
  // later change to it would not reach the backend.
  const isMade = Boolean(progress.groupId);

  const fetchContacts = useFn(() => whileRefreshing(dispatch(getContactsList())));
  // The effect runs again whenever fetchContacts is a new function, so it relies on useFn to keep
  // the same one between renders.
  useEffect(() => {
    fetchContacts();
  }, [fetchContacts]);

  usePicked('photo', picked => form.change({ photo: picked }));

  return (
    <NewGroup
      title={t('groups.createNewGroup')}
      nameLabel={t('groups.name')}
      usersTitle={t('contacts.contacts')}
      createLabel={t('button.create')}
      form={form}
      isMade={isMade}
      picture={
        <GroupPicture
          kind="group"
          photo={photo}
          isLocked={form.isBusy}
          onRemove={() => form.change({ photo: undefined })}
        />
      }
      users={contacts.filter(accountOf)}
      keyOf={accountOf}
      disabled={isMade}
      refreshing={refreshing}
      load={fetchContacts}
      read="getContactsList"
      emptyText={t('contacts.noContacts')}
    />
  );
};

export default ContactGroupCreate;
