/*
 * Searches for an account by the typed address and lists people from the phone's address book
 * below the same field. The search result lives in the store as `foundContact`, while text, error
 * and busy state are local. An account that was found waits as a card for a press; an address
 * without an account is invited as a guest straight away. Each invitation passes through `invite`,
 * and while one runs the field, the search button, the card and the list are told that the screen
 * is busy.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { QrCodeButton } from '../../components/QrCodeButton';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { addressKeyboard } from '../../platform/addressKeyboard';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useBusy, useConstant, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { forgetSearch, searchForContact } from '../actions';
import { inviteGuest, inviteUser, readAddress } from '../invite';
import { ContactCard } from './ContactCard';
import { PhoneContactList } from './PhoneContactList';
import { SearchBar } from './SearchBar';
import { SearchButton } from './SearchButton';

/** Fewest characters to search for. */
const SHORTEST_SEARCH = 6;

const HeaderButtons = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  return (
    <View style={styles.buttons}>
      <RoundButton
        label={t('contacts.inviteFriend.header')}
        size={45}
        onPress={() => navigate('InviteContact')}
      >
        <MaterialCommunityIcons name="link-variant" size={24} color={colors.white} />
      </RoundButton>
      <QrCodeButton linkScreen="Contacts" />
    </View>
  );
};

type Props = {
  /** The text that the user has typed so far. */
  start: string;
  onClose: () => void;
};

/** Finds somebody by e-mail address or phone number, and invites people who aren't contacts yet. */
export const NewContact = ({ start, onClose }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const found = useAppSelector(state => state.contactsReducer.foundContact);
  // Only the first render reads `start`; a later change of the prop doesn't reach the field.
  const [text, setText] = useState(start);
  const [error, setError] = useState<TextKey>();
  const [isBusy, whileBusy] = useBusy();
  const isLongEnough = text.length >= SHORTEST_SEARCH;

  // One controller serves all searches of this screen, as it is aborted only when the screen goes.
  const leaving = useConstant(() => new AbortController());
  // The store outlives the screen, so without the cleanup the next visit would begin with the
  // account found in this one.
  useEffect(
    () => () => {
      leaving.abort();
      dispatch(forgetSearch());
    },
    [dispatch, leaving],
  );

  const type = (next: string) => {
    // The field also reports a text that it was given.
    if (next === text) return;
    setText(next);
    setError(undefined);
    // An account that was found by another text is no answer to this one.
    if (found) dispatch(forgetSearch());
  };

  // Gives false as well when the invitation arrived but the screen has gone, so no caller closes
  // or changes a screen that the user has left.
  const invite = async (invitation: Step<Promise<boolean>>) => {
    const isInvited = await whileBusy(dispatch(invitation));
    return isInvited && isMounted();
  };

  /** Invites whom the search has found, then shows him among the contacts. */
  const inviteFound = async (invitation: Step<Promise<boolean>>) => {
    if (await invite(invitation)) onClose();
  };

  /** Invites somebody from the address book. The screen stays, as more invitations may follow. */
  const invitePhoneContact = async (invitation: Step<Promise<boolean>>) => {
    const isInvited = await invite(invitation);
    // Clearing the text brings back the unfiltered list for the next invitation. After a failure
    // the text stays, so the same person remains in sight.
    if (isInvited) type('');
    return isInvited;
  };

  const search = async () => {
    // The keyboard's search key calls this too, and the disabled state of the button doesn't hold
    // it back.
    if (!isLongEnough || isBusy) return;
    // All white space goes: "070 123 45 67" is searched as "0701234567", and the field then shows
    // that form.
    const address = text.replace(/\s/g, '');
    const reading = readAddress(address);
    // Has to come before `setError`, because `type` clears the error when the text changes and
    // would wipe a message set earlier.
    type(address);
    if ('error' in reading) return setError(reading.error);
    const answer = await whileBusy(dispatch(searchForContact(address, leaving.signal)));
    // Stops here when the user has left during the search, so that no guest invitation goes out
    // afterwards.
    if (!isMounted()) return;
    // No answer at all is a failure, and an answer without an id means that there is no account to
    // show. With an id nothing is left to do here, as the card is drawn from the store.
    if (!answer) setError('contacts.errorMessage');
    else if (!answer.id) inviteFound(inviteGuest(address, reading.kind));
  };

  return (
    <ScreenFrame
      bgFill
      title={t('contacts.contactSearch')}
      onBack={onClose}
      renderRight={<HeaderButtons />}
    >
      <SearchBar
        value={text}
        placeholder={t('contacts.searchForNewContact')}
        readOnly={isBusy}
        onChangeText={type}
        onSubmitEditing={search}
        returnKeyType="search"
        {...addressKeyboard}
      >
        <SearchButton isReady={isLongEnough} isBusy={isBusy} onPress={search} />
      </SearchBar>
      <PhoneContactList
        search={text}
        isBusy={isBusy}
        onInvite={invitePhoneContact}
        header={
          <View style={styles.answer}>
            {error && (
              <Text accessibilityRole="alert" style={styles.error}>
                {t(error)}
              </Text>
            )}
            {!error && !found && <Text style={styles.hint}>{t('contacts.enterEmailOrPhone')}</Text>}
            {found?.id && (
              <ContactCard
                name={found.name ?? ''}
                imageSource={getImageSource(found)}
                disabled={isBusy}
                onPress={() => found.id && inviteFound(inviteUser(found.id, found.search))}
              >
                <MaterialCommunityIcons
                  name="account-plus"
                  size={26}
                  color={colors.yelow}
                  style={{ marginHorizontal: 5 }}
                />
              </ContactCard>
            )}
          </View>
        }
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8 },
  answer: { gap: 12, paddingBottom: 10 },
  error: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.red },
  hint: { fontSize: 16, textAlign: 'center', color: colors.textLight },
});
