import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { Button } from '../../components/Button';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { useAppSelector } from '../../store/hooks';
import { AccountFrame } from '../components/AccountFrame';
import { PasswordDialog } from '../profile/PasswordDialog';
import { useAccountDeletion } from '../profile/useAccountDeletion';
import { userData$ } from '../selectors';

const DeleteAccount = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const user = useAppSelector(userData$);
  const deletion = useAccountDeletion();
  const [isAsking, setAsking] = useState(false);

  const ask = (isOpen: boolean) => () => {
    deletion.forgive();
    setAsking(isOpen);
  };

  return (
    <AccountFrame title={t('account.deleteAccount')} bgFill>
      <View style={styles.body}>
        <ShadowWrapper viewStyle={styles.card}>
          <View style={styles.frame}>
            <Picture source={getImageSource(user)} style={styles.picture} />
          </View>
          <Text style={styles.title}>{t('account.sureToDelete')}</Text>
          <Text style={styles.text}>{t('account.deleteDescription')}</Text>
          <View style={styles.buttons}>
            <Button opacityStyle={styles.button} style={styles.narrow} onPress={goBack}>
              {t('button.goBack')}
            </Button>
            <Button
              opacityStyle={styles.button}
              style={[styles.narrow, styles.delete]}
              textStyle={{ color: colors.red }}
              onPress={ask(true)}
            >
              {t('delete')}
            </Button>
          </View>
        </ShadowWrapper>
      </View>
      <PasswordDialog isVisible={isAsking} onClose={ask(false)} deletion={deletion} />
    </AccountFrame>
  );
};

const SIZE = 110;

const styles = StyleSheet.create({
  body: { padding: 24, paddingTop: 40 + SIZE / 2 },
  card: { borderRadius: 20, backgroundColor: colors.white, padding: 22, gap: 14 },
  frame: {
    width: SIZE,
    height: SIZE,
    marginTop: -22 - SIZE / 2,
    alignSelf: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 5,
    borderColor: colors.white,
    backgroundColor: colors['light-grey2'],
    overflow: 'hidden',
  },
  picture: { flex: 1 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, lineHeight: 23, textAlign: 'center', color: colors.brown },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1, width: undefined },
  // Two of them side by side on a small phone need the room for their words.
  narrow: { paddingHorizontal: 6 },
  delete: {
    backgroundColor: colors.white,
    borderWidth: 2,
    borderColor: colors.red,
    paddingVertical: 14,
  },
});

export default DeleteAccount;
