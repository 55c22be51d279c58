import Animated from 'react-native-reanimated';
import { colors } from '../resources/colors';

type Props = { isUp: boolean; children: string };

/**
 * A field's name: its placeholder while it is empty, small above the text after that. Hidden from
 * screen readers, which get the name from the field itself.
 */
export const FloatingLabel = ({ isUp, children }: Props) => (
  <Animated.Text
    aria-hidden
    allowFontScaling={false}
    numberOfLines={1}
    style={[label, isUp ? up : down]}
  >
    {children}
  </Animated.Text>
);

const label = {
  position: 'absolute',
  top: 0,
  left: 0,
  maxWidth: '90%',
  fontFamily: 'Roboto-Regular',
  fontSize: 15,
  color: colors.grey,
  pointerEvents: 'none',
  transformOrigin: 'left',
  transitionProperty: 'transform',
  transitionDuration: 300,
} as const;

const up = { transform: [{ translateX: 10 }, { translateY: -5 }, { scale: 0.771 }] };
const down = { transform: [{ translateX: 15 }, { translateY: 30 }, { scale: 0.971 }] };
