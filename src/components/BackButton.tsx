/*
 * A round arrow button that leaves the screen. Without `onPress` a press goes back in the
 * navigation; with it, the caller decides what happens.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { images } from '../resources/images';
import { useBackKey } from './useBackKey';

type Props = { onPress?: () => void };

/** Goes back, or calls `onPress`, which the phone's back key then calls, too. */
export const BackButton = ({ onPress }: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  // Called on every render, even when `onPress` is undefined, because a hook must not stand behind
  // a condition. It gets the same function as the button, so both ways out agree.
  useBackKey(onPress);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('button.back')}
      testID="back-button"
      style={styles.circle}
      onPress={onPress ?? (() => navigation.goBack())}
    >
      <images.Arrow />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: colors.brown,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
