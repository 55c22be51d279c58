/*
 * Shows the open contact with ways to reach and remove it and switches for what is shared.
 * `Contact` takes the contact from the store and hands it to the parts below; without one only the
 * empty frame is shown. Until the contact has accepted, the tiles are disabled and a note stands
 * in for the switches. The screen closes after a confirmed removal, or through
 * `useWayOutOfUnlisted` when the account has dropped out of the stored contacts.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { followLink } from '../../components/followLink';
import { FormScroll } from '../../components/form/FormScroll';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { useWayOutOfUnlisted } from '../../components/useWayOut';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { ActionTile } from '../components/ActionTile';
import { ContactPortrait } from '../components/ContactPortrait';
import { SharingSwitches } from '../components/SharingSwitches';
import { openChatWith } from '../open';
import type { ContactRecord } from '../records';
import { removeContact } from '../removeContact';
import { openContact$ } from '../selectors';
import { contactPeer } from '../sharing';

type Props = { contact: ContactRecord };

/**
 * No tile works before the contact has accepted, and calling needs a phone number as well. The
 * handler checks `phone` again because the type still allows it to be missing there.
 */
const Tiles = ({ contact }: Props) => {
  const { contact_user_id: user_id = 0, name, phone, email = '', accepted } = contact;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <View style={styles.tiles}>
      <ActionTile
        label={t('contacts.chat')}
        icon={<images.ChatOrange width={28} height={28} />}
        disabled={!accepted}
        onPress={() => dispatch(openChatWith(user_id, name))}
      />
      <ActionTile
        label={t('contacts.call')}
        icon={<MaterialCommunityIcons name="phone" size={28} color={colors.yelow} />}
        disabled={!accepted || !phone}
        onPress={() => phone && followLink({ type: 'phone', value: phone })}
      />
      <ActionTile
        label={t('contacts.email')}
        icon={<MaterialCommunityIcons name="email" size={28} color={colors.yelow} />}
        disabled={!accepted}
        onPress={() => followLink({ type: 'mail', value: email })}
      />
    </View>
  );
};

/**
 * The store holds the settings as numbers, with 0 for off, hence the conversion. `isFocused` is
 * handed on as a function, not as its present value, so it can be asked at a later moment.
 */
const Switches = ({ contact }: Props) => {
  const { user_sharing, dogs_sharing } = contact;
  const { isFocused } = useNavigation();
  const controlled = useAppSelector(state => state.contactsReducer.activeContactAdminDevices);
  return (
    <SharingSwitches
      peer={contactPeer(contact, isFocused)}
      seesMe={Boolean(user_sharing)}
      seesDogs={Boolean(dogs_sharing)}
      controlled={controlled}
    />
  );
};

/**
 * Without an account id there is nothing to look for, so a guest always counts as listed and his
 * screen isn't closed for that reason. Otherwise the id is compared with `contact_user_id` in each
 * section, not with the entry's own id.
 */
const isListed = ({ contactsReducer }: RootState, accountId?: number) =>
  !accountId ||
  contactsReducer.contacts.some(({ data }) =>
    data.some(({ contact_user_id }) => contact_user_id === accountId),
  );

/** Removes the contact. The screen also closes when the other one has ended the contact. */
const DeleteButton = ({ contact }: Props) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [isBusy, setBusy] = useState(false);
  const isKnown = useAppSelector(state => isListed(state, contact.contact_user_id));
  // The user's own removal also takes the contact off the list, as `removeContact` reads the
  // contacts again. `isBusy` keeps that from being reported as a contact that can't be found.
  useWayOutOfUnlisted(isBusy || isKnown, 'contacts.contactNotFound');
  const remove = async () => {
    setBusy(true);
    // False only when the user has said no. A failed removal gives true as well, so the screen
    // closes then too and the toast tells what happened.
    const isAnswered = await dispatch(removeContact(contact, 'activeContact'));
    // The user may have moved on while the call ran, and going back would then close some other
    // screen. When this screen does close, `isBusy` stays true, so the way out for unlisted
    // contacts keeps still meanwhile.
    if (isAnswered && navigation.isFocused()) navigation.goBack();
    else setBusy(false);
  };
  return (
    <Button
      loading={isBusy}
      style={{ backgroundColor: colors.white }}
      textStyle={{ color: colors.red }}
      onPress={remove}
    >
      {t('contacts.deleteContactText')}
    </Button>
  );
};

/**
 * The key on `Switches` is the account's id: when another contact is opened in the same screen,
 * the switches are built anew and carry over no state from the one before.
 */
const Contact = () => {
  const { t } = useTranslation();
  const contact = useAppSelector(openContact$);
  return (
    <ScreenFrame bgFill title={t('contacts.contact')}>
      {contact && (
        <FormScroll>
          <ContactPortrait contact={contact} />
          <Text accessibilityRole="header" style={styles.name}>
            {contact.name}
          </Text>
          <Tiles contact={contact} />
          {contact.accepted ? (
            <Switches key={contact.contact_user_id} contact={contact} />
          ) : (
            <Text style={styles.waiting}>{`${contact.name} ${t('contacts.notAcceptedYet')}`}</Text>
          )}
          <View style={{ marginTop: 12 }}>
            <DeleteButton contact={contact} />
          </View>
        </FormScroll>
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  name: { fontFamily: 'Roboto-Bold', fontSize: 22, textAlign: 'center', color: colors.brown },
  tiles: { flexDirection: 'row', gap: 10, marginBottom: 8 },
  waiting: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.brown },
});

export default Contact;
