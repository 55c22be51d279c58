import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { Size } from './frame';

type Props = {
  size: Size;
  /** Where the hotspot's middle lies in the frame. */
  position: { top: number; left: number };
  onPress: () => void;
};

/** What a finger in a glove needs, however small the control in the picture is. */
const REACH = 48;

const LASTS_MS = 1500;

const rim = (height: number, width: number) => ({
  borderTopWidth: height,
  borderBottomWidth: height,
  borderLeftWidth: width,
  borderRightWidth: width,
});

/** The hole stays as large as the hotspot while the ring spreads. */
const spread = ({ height, width }: Size) => ({
  from: { opacity: 0, height, width, ...rim(0, 0) },
  '25%': { opacity: 0.5 },
  '50%': { opacity: 0.75 },
  '75%': { opacity: 0.5 },
  to: { opacity: 0, height: 2 * height, width: 2 * width, ...rim(height / 2, width / 2) },
});

type RingProps = { size: Size; delay: number };

const Ring = ({ size, delay }: RingProps) => (
  <Animated.View
    style={[
      styles.ring,
      {
        animationName: spread(size),
        animationDuration: LASTS_MS,
        animationDelay: delay,
        animationTimingFunction: 'linear',
        animationIterationCount: 'infinite',
      },
    ]}
  />
);

/** Shows where to press in the picture of another screen. */
export const PulseAnimation = ({ size, position, onPress }: Props) => {
  const { t } = useTranslation();
  const height = Math.max(REACH, size.height);
  const width = Math.max(REACH, size.width);
  const place = { top: position.top - height / 2, left: position.left - width / 2, height, width };
  return (
    <View style={[styles.place, place]}>
      <Ring size={size} delay={0} />
      <Ring size={size} delay={LASTS_MS / 2} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('button.next')}
        testID="hotspot"
        style={StyleSheet.absoluteFill}
        onPress={onPress}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    opacity: 0,
    borderColor: colors.yelow,
    borderRadius: 200,
    pointerEvents: 'none',
  },
});
