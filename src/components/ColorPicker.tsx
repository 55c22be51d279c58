/*
 * Lays out colours as round swatches on a white card and tells the parent which one was pressed.
 * Nothing is remembered here: the tick follows the `color` prop, so it moves only once the parent
 * passes the new colour back. The colours are first split into even rows, then the window's width
 * gives the size of a swatch, and `draw` turns a swatch into a button.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors as palette } from '../resources/colors';
import { type TextKey, useTranslation } from '../resources/i18n';
import { ShadowWrapper } from './ShadowWrapper';
import { SheetPress } from './SheetPress';

/**
 * `borderColor` falls back to `color` and also colours the tick, so a white swatch needs one to
 * stand out from the white card.
 */
type Swatch = { color: string; borderColor?: string };

type Props<Of extends Swatch> = {
  colors: Of[];
  /** The chosen colour. */
  color?: string;
  /**
   * Gets the very object from `colors`, with any further fields the caller's type has.
   */
  onChange: (swatch: Of) => void;
};

/** What screen readers call the colours. */
const names: Record<string, TextKey> = {
  '#ffffff': 'colors.white',
  '#000000': 'colors.black',
  '#ff3566': 'colors.red',
  '#ce6619': 'colors.darkOrange',
  '#eb8f4c': 'colors.orange',
  '#fdaf00': 'colors.orange',
  '#ebc74c': 'colors.yellow',
  '#fee400': 'colors.yellow',
  '#eded37': 'colors.yellow',
  '#65fb00': 'colors.lightGreen',
  '#6dfc61': 'colors.lightGreen',
  '#6be664': 'colors.green',
  '#16840d': 'colors.green',
  '#65edff': 'colors.turquoise',
  '#4cc6eb': 'colors.lightBlue',
  '#71c8e8': 'colors.lightBlue',
  '#285ae6': 'colors.blue',
  '#3c35e0': 'colors.blue',
  '#657bff': 'colors.blue',
  '#8b07e8': 'colors.violet',
  '#9300ff': 'colors.violet',
  '#ff00ce': 'colors.pink',
  '#69551f': 'colors.brown',
};

const LONGEST_ROW = 7;
const WIDEST = 56;

/** Round swatches; the chosen one is ticked. */
export const ColorPicker = <Of extends Swatch>({ colors, color: chosen, onChange }: Props<Of>) => {
  const { width } = useWindowDimensions();
  const { t } = useTranslation();
  // Spreads the colours evenly instead of filling each row to the limit: 16 colours give ceil(16 /
  // 7) = 3 rows with ceil(16 / 3) = 6 places, filled 6, 6 and 4. No colours give no rows.
  const count = Math.ceil(colors.length / LONGEST_ROW);
  const perRow = Math.ceil(colors.length / count);
  // In a window 390 wide with 6 to a row, (390 - 50) / 6 - 10 is about 46.7. At 500 wide it would
  // be 65, which is held at 56.
  const side = Math.min(WIDEST, (width - 50) / perRow - 10);
  const rows = Array.from({ length: count }, (_, row) =>
    colors.slice(row * perRow, (row + 1) * perRow),
  );
  const draw = (swatch: Of) => {
    const { color, borderColor = color } = swatch;
    // An exact comparison: unlike the name lookup below, it tells `#FFFFFF` from `#ffffff`.
    const isChosen = color === chosen;
    const name = names[color.toLowerCase()];
    return (
      <SheetPress
        key={color}
        accessibilityLabel={name ? t(name) : color}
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
  };
  return (
    <ShadowWrapper viewStyle={styles.card}>
      {rows.map(row => (
        <View key={row[0].color} style={styles.row}>
          {row.map(draw)}
        </View>
      ))}
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, borderRadius: 10, backgroundColor: palette.white },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  circle: { borderRadius: 100, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
});
