import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '../resources/colors';

type Props = { isUp: boolean; children: string };

/**
 * A field's name: fills the empty field like a placeholder, and stands small above a typed text.
 * Hidden from screen readers, which get the name from the field itself.
 */
export const FloatingLabel = ({ isUp, children }: Props) => (
  <View aria-hidden style={styles.place}>
    <Animated.Text
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.label, isUp ? styles.up : styles.down]}
    >
      {children}
    </Animated.Text>
  </View>
);

const styles = {
  place: { position: 'absolute', top: 0, left: 0, maxWidth: '90%', pointerEvents: 'none' },
  label: {
    fontFamily: 'Roboto-Regular',
    fontSize: 15,
    color: colors.grey,
    transformOrigin: 'left',
    transitionProperty: 'transform',
    transitionDuration: 300,
  },
  up: { transform: [{ translateX: 10 }, { translateY: -5 }, { scale: 0.771 }] },
  down: { transform: [{ translateX: 15 }, { translateY: 30 }, { scale: 0.971 }] },
} as const;
