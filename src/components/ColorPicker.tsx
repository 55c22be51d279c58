import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { colors as palette } from '../resources/colors';
import { ShadowWrapper } from './ShadowWrapper';
import { SheetPress } from './SheetPress';

export type Swatch = { color: string; borderColor?: string };

type Props<Of extends Swatch> = {
  colors: Of[];
  /** The colour that is chosen. */
  color?: string;
  onChange: (swatch: Of) => void;
};

const LONGEST_ROW = 7;
const WIDEST = 56;

/** Round swatches; the chosen one is ticked. */
export const ColorPicker = <Of extends Swatch>({ colors, color: chosen, onChange }: Props<Of>) => {
  const { width } = useWindowDimensions();
  const rows = Math.ceil(colors.length / LONGEST_ROW);
  const side = Math.min(WIDEST, (width - 50) / Math.ceil(colors.length / rows) - 10);
  return (
    <ShadowWrapper viewStyle={styles.card}>
      {colors.map(swatch => {
        const { color, borderColor = color } = swatch;
        const isChosen = color === chosen;
        return (
          <SheetPress
            key={color}
            accessibilityLabel={color}
            isChosen={isChosen}
            style={[
              styles.circle,
              { width: side, height: side, borderColor },
              !isChosen && { backgroundColor: color },
            ]}
            onPress={() => onChange(swatch)}
          >
            {isChosen && <Ionicons name="checkmark" size={28} color={borderColor} />}
          </SheetPress>
        );
      })}
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 10,
    padding: 10,
    borderRadius: 10,
    backgroundColor: palette.white,
  },
  circle: { borderRadius: 100, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
});
