import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isDrawing } from '../../map/occupation';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppSelector } from '../../store/hooks';

const SIZE = 50;
const EDGE = 15;
const OUT_OF_SIGHT = -80;

type RoundButtonProps = {
  label: string;
  testID: string;
  isShow: boolean;
  onPress: () => void;
  side: 'left' | 'right';
  colour: string;
  children: ReactNode;
};

/** A button in an upper corner, which slides out of sight upwards. */
const RoundButton = ({ isShow, side, colour, label, ...touchable }: RoundButtonProps) => {
  const { top } = useSafeAreaInsets();
  return (
    <Animated.View
      aria-hidden={!isShow}
      style={[slide.place, { [side]: EDGE, top: isShow ? EDGE + top : OUT_OF_SIGHT }]}
    >
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={label}
        hitSlop={10}
        disabled={!isShow}
        style={[styles.circle, { backgroundColor: colour }]}
        {...touchable}
      />
    </Animated.View>
  );
};

/** Hidden while an outline is drawn. */
export const DrawerOpenButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();
  const isHidden = useAppSelector(isDrawing);
  if (isHidden) return null;
  return (
    <RoundButton
      isShow
      label={t('button.menu')}
      testID="drawer-open"
      side="left"
      colour={colors.brown}
      onPress={onPress}
    >
      <images.Menu width={22} height={22} color={colors.white} />
    </RoundButton>
  );
};

type CloseButtonProps = { isShow: boolean; onPress: () => void };

export const DrawerCloseButton = ({ isShow, onPress }: CloseButtonProps) => {
  const { t } = useTranslation();
  return (
    <RoundButton
      isShow={isShow}
      label={t('button.close')}
      testID="drawer-close"
      side="right"
      colour={colors.yelow}
      onPress={onPress}
    >
      <images.Cross width={26} height={26} color={colors.white} />
    </RoundButton>
  );
};

const slide = css.create({
  place: { position: 'absolute', transitionProperty: 'top', transitionDuration: 150 },
});

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
