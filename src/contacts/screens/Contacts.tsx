import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useRedrawMarkers } from '../../account/useRedrawMarkers';
import { PeopleNavigation } from '../../components/PeopleNavigation';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContacts } from '../actions';
import { ContactList } from '../components/ContactList';
import { ContactRequestsButton } from '../components/ContactRequestsButton';
import { NewContact } from '../components/NewContact';
import { SearchBar } from '../components/SearchBar';

/** Fresh whenever the screen comes to the front, and when the connection is back. */
const useFreshContacts = () => {
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new connection is an occasion
    useCallback(() => {
      dispatch(getContacts());
    }, [dispatch, isConnected]),
  );
};

const Contacts = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const requests = useAppSelector(state => state.contactsReducer.contactRequests);
  const [search, setSearch] = useState('');
  const [isAdding, setAdding] = useState(false);
  useFreshContacts();
  useRedrawMarkers();

  const showContacts = () => {
    setAdding(false);
    setSearch('');
  };

  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>
        {isAdding ? (
          <NewContact start={search} onClose={showContacts} />
        ) : (
          <ScreenFrame
            bgFill
            title={t('contacts.contacts')}
            onBack={() => navigate('Map')}
            renderRight={<ContactRequestsButton requests={requests} />}
          >
            <SearchBar
              value={search}
              placeholder={t('contacts.searchContacts')}
              onChangeText={setSearch}
            >
              <RoundButton
                label={t('contacts.searchForNewContact')}
                size={45}
                onPress={() => setAdding(true)}
              >
                <images.AddContact width={26} height={26} color={colors.white} />
              </RoundButton>
            </SearchBar>
            <ContactList search={search} />
          </ScreenFrame>
        )}
      </View>
      <PeopleNavigation active="Contacts" />
    </View>
  );
};

export default Contacts;
