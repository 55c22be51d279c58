/*
 * Leads to the screen with the QR code for joining a hunt. A private hunt goes there directly, a
 * public one first shows a dialog with two ways on: its confirm button for participants and a
 * button in its content for spectators. Both codes carry the hunt's id and differ in the kind
 * given to `writePayload`.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { BASE_URL } from '../../api/config';
import { Button } from '../../components/Button';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { writePayload } from '../../contacts/qrPayload';
import { colors } from '../../resources/colors';
import { i18n } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import type { HuntRecord } from '../records';

const inviteParticipant = (id: number) =>
  navigate('QrCodeScreen', {
    title: i18n.t('qrCodes.huntParticipant.title'),
    text: i18n.t('qrCodes.description'),
    value: writePayload('hunt_private', id),
  });

const inviteSpectator = (id: number) => {
  // This button is part of the dialog's content, not one of its own, so the dialog has to be
  // closed by hand or it would stay open over the code.
  ConfirmationModalNew.hide();
  navigate('QrCodeScreen', {
    title: i18n.t('qrCodes.huntSpectator.title'),
    text: i18n.t('hunt.public.code.info'),
    value: writePayload('hunt_public', id),
    shareValue: `${BASE_URL}hunt/${id}`,
  });
};

/** Shows the code by which others join the hunt. A public one has another for those who look on. */
export const inviteByCode = ({ id, public: isPublic }: HuntRecord) => {
  // The flag is a number, and whatever isn't 1 is treated as private: with 0 the participant's
  // code comes without a question.
  if (isPublic !== 1) inviteParticipant(id);
  else
    ConfirmationModalNew.show({
      content: (
        <View style={styles.choice}>
          <View style={styles.disc}>
            <MaterialCommunityIcons name="qrcode-scan" size={44} color={colors.white} />
          </View>
          <Button onPress={() => inviteSpectator(id)}>{i18n.t('button.inviteSpectator')}</Button>
        </View>
      ),
      confirmText: i18n.t('button.inviteParticipant'),
      // The participant's way is the dialog's own confirm button, so `inviteParticipant` serves
      // both kinds of hunts and does no hiding itself.
      onConfirm: () => inviteParticipant(id),
    });
};

const styles = StyleSheet.create({
  // As wide as the dialog's own button below the code.
  choice: { width: '80%', alignItems: 'center', gap: 24 },
  disc: {
    width: 90,
    height: 90,
    borderRadius: 45,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
