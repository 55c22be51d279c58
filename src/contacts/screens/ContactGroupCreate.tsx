import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { type Attempts, createOnce, nextAttempts } from '../../api/lostAnswers';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import type { Note } from '../../components/form/keptForm';
import { isFilled } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import type { PhotoChange } from '../../components/photos';
import { GroupPicture } from '../../components/photos/GroupPicture';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getContactsList } from '../actions';
import { ContactPicker } from '../components/ContactPicker';
import {
  createContactGroup,
  getContactGroups,
  updateContactGroupContacts,
  updateContactGroupName,
  uploadContactGroupPhoto,
} from '../groupActions';
import type { ContactRecord } from '../records';

type Group = { name: string; chosen: ContactRecord[] };

type Values = Group & {
  photo: PhotoChange;
  /** How far the creation has come: another try goes on from there, for there is only one group. */
  progress: { attempts?: Attempts<Group>; groupId?: number };
};

const start: Values = { name: '', photo: undefined, chosen: [], progress: {} };

const idsOf = ({ chosen }: Group) => chosen.flatMap(({ contact_user_id }) => contact_user_id ?? []);

/** Gives the id once the group is there as it is wanted. */
const create =
  (
    { name, chosen, progress: { attempts: earlier } }: Values,
    note: Note<Values>,
  ): Step<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const group = { name, chosen };
    const userIds = idsOf(group);
    const attempts = nextAttempts(earlier, group, getState().contactsReducer.contactGroups);
    note({ progress: { attempts } });
    const way = {
      create: (wanted: Group) => createContactGroup(wanted.name, idsOf(wanted)),
      read: getContactGroups,
    };
    const made = await dispatch(createOnce(way, attempts));
    // An earlier try may have made it as it was then.
    const isRight =
      made &&
      (made.as.name === name || (await dispatch(updateContactGroupName(made.id, name)))) &&
      (String(idsOf(made.as)) === String(userIds) ||
        (await dispatch(updateContactGroupContacts(made.id, userIds))));
    const payload = JSON.stringify({ groupName: name, contactIds: userIds });
    dispatch(logAction({ activityId: activity.groupCreated, payload }));
    dispatch(getContactGroups());
    if (!isRight) return;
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
      const groupId = values.progress.groupId ?? (await dispatch(create(values, note)));
      if (!groupId || !values.photo) return Boolean(groupId);
      const isStored = await dispatch(uploadContactGroupPhoto(groupId, values.photo));
      dispatch(getContactGroups());
      return isStored;
    },
    onAnswer: isDone => {
      if (isDone) goBack();
      else showFailure('contacts.errorMessage');
    },
  });
};

const ContactGroupCreate = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const contacts = useAppSelector(state => state.contactsReducer.contactsList);
  const [refreshing, setRefreshing] = useState(false);
  const form = useGroupForm();
  const { photo, chosen, progress } = form.values;
  const isLocked = form.isBusy || Boolean(progress.groupId);

  const fetchContacts = useFn(async () => {
    setRefreshing(true);
    await dispatch(getContactsList());
    setRefreshing(false);
  });
  useEffect(() => {
    fetchContacts();
  }, [fetchContacts]);

  usePicked('photo', picked => form.change({ photo: picked }));

  const leave = async () => {
    if (await form.mayLeave()) goBack();
  };

  return (
    <ScreenFrame bgFill title={t('groups.createNewGroup')} onBack={leave}>
      <ContactPicker
        contacts={contacts}
        chosen={chosen}
        disabled={isLocked}
        onChange={next => form.change({ chosen: next })}
        refreshing={refreshing}
        load={fetchContacts}
        style={{ flex: 1 }}
        containerStyle={styles.list}
        read="getContactsList"
        emptyText={t('contacts.noContacts')}
        ListHeaderComponent={
          <View style={styles.head}>
            <GroupPicture
              kind="group"
              photo={photo}
              isLocked={form.isBusy}
              onRemove={() => form.change({ photo: undefined })}
            />
            <FormField
              {...form.field('name')}
              readOnly={isLocked}
              placeholder={t('groups.name')}
              autoCapitalize="sentences"
            />
            <SectionTitle>{t('contacts.contacts')}</SectionTitle>
          </View>
        }
      />
      <View style={styles.button}>
        <BigButton {...form.button}>{t('button.create')}</BigButton>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 20 },
  head: { gap: 20, marginBottom: 10 },
  button: { ...column, padding: 16 },
});

export default ContactGroupCreate;
