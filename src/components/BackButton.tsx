import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { onBackKey } from '../platform/backKey';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { images } from '../resources/images';
import { useFn } from '../resources/utils/hooks';

type Props = { onPress?: () => void };

/** With an `onPress` the phone's back key does the same. */
export const BackButton = ({ onPress }: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const press = useFn(() => onPress?.());
  const takesBackKey = Boolean(onPress);

  useEffect(() => {
    if (!takesBackKey) return;
    return onBackKey(() => {
      // The screens below stay mounted, and the key is not meant for them.
      if (!navigation.isFocused()) return false;
      press();
      return true;
    });
  }, [takesBackKey, navigation, press]);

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
