/*
 * Draws a white arrow that bends back to the left, on a 32-point square.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '../../resources/colors';

export const UndoArrow = () => (
  <Svg width={32} height={32} viewBox="0 0 32 32">
    <Path
      d="M13 5 3 14l10 9v-5.5c7 0 11.500 2.500 15 8.500C27.500 17 23 10.800 13 10.200z"
      fill={colors.white}
    />
  </Svg>
);
