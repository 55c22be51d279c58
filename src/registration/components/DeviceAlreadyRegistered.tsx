/*
 * Tells the user in a modal that the tracker is already registered, and whom to ask about it. It
 * holds no state: the caller shows and hides it through the modal's props, and the cross, the
 * button and the modal's own closing all report to `onClosePress`.
 */
import { StyleSheet, View } from 'react-native';
import { AppModal, type AppModalProps } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { CloseButton } from '../../components/CloseButton';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { SupportAddress } from './SupportAddress';

/**
 * The label and the content are fixed here, so callers can't pass them.
 */
type Props = Omit<AppModalProps, 'label' | 'children'> & { onClosePress: () => void };

/**
 * `modal` is spread last, so a prop in it wins over one of the same name that is set here.
 */
export const DeviceAlreadyRegistered = ({ onClosePress, ...modal }: Props) => {
  const { t } = useTranslation();
  return (
    <AppModal label={t('imeiAlreadyRegistered')} onClose={onClosePress} {...modal}>
      <View accessibilityRole="alert" style={styles.card}>
        <CloseButton onPress={onClosePress} style={styles.close} />
        <Picture source={pictures.ImeiRegistered} contentFit="contain" style={styles.picture} />
        <Text style={styles.title}>{t('imeiAlreadyRegistered')}</Text>
        <SupportAddress />
        <Button onPress={onClosePress} textStyle={{ textTransform: 'uppercase' }}>
          {t('ok')}
        </Button>
      </View>
    </AppModal>
  );
};

/**
 * The cross moves 12 into the card's padding of 24, which leaves 12 to the edge. Below it, the gap
 * of 18 less 30 lets the picture begin 12 above the cross's lower end.
 */
const styles = StyleSheet.create({
  card: { padding: 24, gap: 18, borderRadius: 14, backgroundColor: colors.white },
  close: { margin: -12, marginBottom: -30 },
  picture: { width: 120, height: 120, alignSelf: 'center' },
  title: { fontFamily: 'Roboto-Bold', fontSize: 19, textAlign: 'center', color: colors.brown },
});
