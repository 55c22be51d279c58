/*
 * Shows the user's contacts with a search field, and swaps them for the form that adds somebody
 * new. The search text lives in the screen itself, above both views, so what was typed for the
 * list becomes the starting text of the form. Closing the form clears the text and brings the list
 * back. A button in the header counts the waiting contact requests and opens their screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { InboxButton } from '../../components/InboxButton';
import { PeopleNavigation } from '../../components/PeopleNavigation';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { useFresh } from '../../components/useFresh';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContactRequests, getContacts } from '../actions';
import { ContactList } from '../components/ContactList';
import { NewContact } from '../components/NewContact';
import { SearchBar } from '../components/SearchBar';

/**
 * The count is the length of the list in the store, so it changes as soon as that list is
 * replaced, whichever screen loaded it.
 */
const ContactRequestsButton = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { length } = useAppSelector(state => state.contactsReducer.contactRequests);
  return (
    <InboxButton
      label={t('contacts.requestsTitle')}
      count={length}
      load={() => dispatch(getContactRequests())}
      every={INTERVALS.extraLong}
      onPress={() => navigate('ContactRequests')}
    />
  );
};

const Contacts = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const [search, setSearch] = useState('');
  // Typing must not wait for the list, which may be long.
  const listed = useDeferredValue(search);
  // While this is true, the frame with search field and list is unmounted. Their own state is lost
  // then, but the search text survives because it is held here.
  const [isAdding, setAdding] = useState(false);
  useFresh(() => dispatch(getContacts()));
  useRedrawMarkers();

  // The text is cleared so that the list is not narrowed by a search meant for new people. As
  // listed lags behind, the list may first be drawn with the old text: after a search for eva it
  // can show the matches for eva briefly before the full list appears.
  const showContacts = () => {
    setAdding(false);
    setSearch('');
  };

  // PeopleNavigation sits outside the switch, so it stays in place while the upper part changes.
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
            renderRight={<ContactRequestsButton />}
          >
            <SearchBar
              value={search}
              placeholder={t('contacts.searchContacts')}
              onChangeText={setSearch}
            >
              <RoundButton
                label={t('contacts.searchForNewContact')}
                size={48}
                onPress={() => setAdding(true)}
              >
                <images.AddContact width={26} height={26} color={colors.white} />
              </RoundButton>
            </SearchBar>
            <ContactList search={listed} />
          </ScreenFrame>
        )}
      </View>
      <PeopleNavigation active="Contacts" />
    </View>
  );
};

export default Contacts;
