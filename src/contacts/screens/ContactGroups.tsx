import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native';
import { useRedrawMarkers } from '../../account/useRedrawMarkers';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BigButton } from '../../components/form/BigButton';
import { PeopleNavigation } from '../../components/PeopleNavigation';
import { ScreenFrame } from '../../components/ScreenFrame';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContacts } from '../actions';
import { ContactGroupRow } from '../components/ContactGroupRow';
import { getContactGroups } from '../groupActions';

const ContactGroups = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const groups = useAppSelector(state => state.contactsReducer.contactGroups);
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  const [refreshing, setRefreshing] = useState(false);
  useRedrawMarkers();

  /** The contacts, too: a group's screen tells its members apart by them. */
  const load = useFn(() => Promise.all([dispatch(getContactGroups()), dispatch(getContacts())]));
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new connection is an occasion
    useCallback(() => {
      load();
    }, [load, isConnected]),
  );
  const refresh = async () => {
    setRefreshing(true);
    await load();
    if (isMounted()) setRefreshing(false);
  };
  const create = () => {
    navigate('ContactGroupCreate');
    dispatch(logAction({ activityId: activity.createGroupPressed }));
  };

  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>
        <ScreenFrame bgFill title={t('groups.groups')}>
          <FlatList
            data={groups}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.list}
            refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
            ListHeaderComponent={
              <BigButton onPress={create}>{t('groups.createNewGroup')}</BigButton>
            }
            ListHeaderComponentStyle={{ marginBottom: 8 }}
            renderItem={({ item }) => <ContactGroupRow data={item} />}
          />
        </ScreenFrame>
      </View>
      <PeopleNavigation active="ContactGroups" />
    </View>
  );
};

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 24, gap: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
});

export default ContactGroups;
