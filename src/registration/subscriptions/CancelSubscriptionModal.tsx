/*
 * Asks whether the user wants to cancel a data plan and explains how that is done. It keeps no
 * state: the parent decides when it is visible and what the answers do.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { AppModal } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { CloseButton } from '../../components/CloseButton';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type Props = { isVisible: boolean; onClose: () => void; toMail: () => void };

/** A data plan is cancelled by a mail to the maker. */
export const CancelSubscriptionModal = ({ isVisible, onClose, toMail }: Props) => {
  const { t } = useTranslation();
  // The close button, "no" and the modal itself all call onClose. "Yes" calls toMail alone, so the
  // parent has to close the dialog there as well.
  return (
    <AppModal label={t('dataPlan.cancelSubscription')} isVisible={isVisible} onClose={onClose}>
      <View style={styles.card}>
        <CloseButton onPress={onClose} style={styles.close} />
        <MaterialCommunityIcons
          name="email-outline"
          size={72}
          color={colors.yelow}
          style={{ alignSelf: 'center' }}
        />
        <Text style={styles.text}>{t('dataPlan.cancelationProcedure')}</Text>
        <Button onPress={toMail}>{t('yes')}</Button>
        <Button onPress={onClose} style={styles.no} textStyle={{ color: colors.black }}>
          {t('no')}
        </Button>
      </View>
    </AppModal>
  );
};

/**
 * The negative margin moves the close button 12 into the card's padding of 24. Below it, 16 of gap
 * less 30 of margin lets the icon begin 14 above the button's lower edge, so the button takes up
 * no row of its own.
 */
const styles = StyleSheet.create({
  card: { padding: 24, gap: 16, borderRadius: 14, backgroundColor: colors.white },
  close: { margin: -12, marginBottom: -30 },
  text: {
    fontFamily: 'Roboto-Bold',
    fontSize: 17,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.brown,
  },
  no: { backgroundColor: colors['light-grey2'] },
});
