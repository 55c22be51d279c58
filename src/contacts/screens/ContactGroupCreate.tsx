import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { type Attempts, createOnce } from '../../api/lostAnswers';
import { ask } from '../../components/ConfirmationModalNew';
import { EmptyList } from '../../components/EmptyList';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { isFilled } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import type { PhotoChange } from '../../components/photos';
import { GroupPicture } from '../../components/photos/GroupPicture';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useFn, useMounted } from '../../resources/utils/hooks';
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

type Values = { name: string; photo: PhotoChange; chosen: ContactRecord[] };

/** How far the creation has come: another try goes on from there, for there is only one group. */
type Progress = { attempts?: Attempts<Values>; groupId?: number };

const idsOf = ({ chosen }: Values) =>
  chosen.flatMap(({ contact_user_id }) => contact_user_id ?? []);

const create =
  (values: Values, { attempts: earlier }: Progress): Step<Promise<Progress>> =>
  async (dispatch, getState) => {
    const known = earlier?.known ?? getState().contactsReducer.contactGroups.map(({ id }) => id);
    const attempts = { sent: [...(earlier?.sent ?? []), values], known };
    const way = {
      create: (wanted: Values) => createContactGroup(wanted.name, idsOf(wanted)),
      read: getContactGroups,
    };
    const made = await dispatch(createOnce(way, attempts));
    // An earlier try may have made it as it was then.
    const isRight =
      made &&
      (made.as.name === values.name ||
        (await dispatch(updateContactGroupName(made.id, values.name)))) &&
      (made.as.chosen === values.chosen ||
        (await dispatch(updateContactGroupContacts(made.id, idsOf(values)))));
    const payload = JSON.stringify({ groupName: values.name, contactIds: idsOf(values) });
    dispatch(logAction({ activityId: activity.groupCreated, payload }));
    dispatch(getContactGroups());
    return { attempts, groupId: isRight ? made.id : undefined };
  };

const useGroupForm = () => {
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const progress = useRef<Progress>({});
  const [isCreated, setCreated] = useState(false);
  const send = async (values: Values) => {
    if (!progress.current.groupId)
      progress.current = await dispatch(create(values, progress.current));
    const { groupId } = progress.current;
    if (!groupId) return false;
    setCreated(true);
    if (!values.photo) return true;
    const isStored = await dispatch(uploadContactGroupPhoto(groupId, values.photo));
    dispatch(getContactGroups());
    return isStored;
  };
  const form = useForm<Values, boolean>({
    start: { name: '', photo: undefined, chosen: [] },
    rules: { name: [[isFilled, 'groups.error.name']] },
    shows: ({ isTried }) => isTried,
    send: async values => {
      const isDone = await send(values);
      // Told wherever he is by now: he counts on his group.
      if (!isDone) showFailure('contacts.errorMessage');
      return isDone;
    },
    onAnswer: isDone => {
      if (isDone) goBack();
    },
  });
  return { form, isCreated };
};

const ContactGroupCreate = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const contacts = useAppSelector(state => state.contactsReducer.contactsList);
  const [refreshing, setRefreshing] = useState(false);
  const { form, isCreated } = useGroupForm();
  const { photo, chosen } = form.values;
  const isLocked = form.isBusy || isCreated;

  const fetchContacts = useFn(async () => {
    setRefreshing(true);
    await dispatch(getContactsList());
    if (isMounted()) setRefreshing(false);
  });
  useEffect(() => {
    fetchContacts();
  }, [fetchContacts]);

  usePicked('photo', picked => form.change({ photo: picked }));

  const leave = async () => {
    const hasEntries = !isLocked && form.isChanged;
    const isSure =
      !hasEntries ||
      (await ask({
        label: t('discardChanges.title'),
        messages: [{ message: t('discardChanges.message') }],
        confirmText: t('discard'),
        cancelText: t('button.stay'),
      }));
    if (isSure) goBack();
  };

  return (
    <ScreenFrame bgFill title={t('groups.createNewGroup')} onBack={leave}>
      <ContactPicker
        contacts={contacts}
        chosen={chosen}
        disabled={isLocked}
        onChange={next => form.change({ chosen: next })}
        refreshing={refreshing}
        onRefresh={fetchContacts}
        style={{ flex: 1 }}
        containerStyle={styles.list}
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
        ListEmptyComponent={
          <EmptyList read="getContactsList">{t('contacts.noContacts')}</EmptyList>
        }
      />
      <View style={styles.button}>
        <BigButton {...form.button}>{t('button.create')}</BigButton>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 20, width: '100%', maxWidth: 560, alignSelf: 'center' },
  head: { gap: 20, marginBottom: 10 },
  button: { padding: 16, width: '100%', maxWidth: 560, alignSelf: 'center' },
});

export default ContactGroupCreate;
