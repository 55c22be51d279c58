/*
 * Lists the user's contact groups and leads to the screen that creates another. The rows come from
 * the store, while load is handed both to useFresh and to GroupList, so the two fetch the same
 * data.
 */
import { useNavigation } from '@react-navigation/native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { GroupList } from '../../components/GroupList';
import { useFresh } from '../../components/useFresh';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContacts } from '../actions';
import { ContactGroupRow } from '../components/ContactGroupRow';
import { getContactGroups } from '../groupActions';

const ContactGroups = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  // The rows follow the store and not the value that load resolves to.
  const groups = useAppSelector(state => state.contactsReducer.contactGroups);
  useRedrawMarkers();

  /** Loads the contacts, too: a group's screen needs them to tell which members are known. */
  const load = () => Promise.all([dispatch(getContactGroups()), dispatch(getContacts())]);
  // Both requests of load start at once, and its promise is fulfilled when both have succeeded; if
  // one rejects, the whole promise rejects.
  useFresh(load);
  const create = () => {
    navigate('ContactGroupCreate');
    dispatch(logAction({ activityId: activity.createGroupPressed }));
  };

  return (
    <GroupList
      title={t('groups.groups')}
      active="ContactGroups"
      data={groups}
      renderRow={group => <ContactGroupRow data={group} />}
      read="getContactGroups"
      load={load}
      createLabel={t('groups.createNewGroup')}
      onCreate={create}
    />
  );
};

export default ContactGroups;
