/*
 * Draws a coloured strip with a name, an optional note and an optional fold arrow. The background
 * decides whether the letters and the arrow are black or white. The strip is built as a plain view
 * and gets wrapped in a button when there is something to do on a press.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { isHexColor, isLightColor } from '../../resources/utils/numbers';

type Props = {
  name: string;
  color?: string;
  /** Text in small letters below the name. */
  note?: string;
  /** The direction of the arrow, for the head of a list that folds. */
  arrow?: 'up' | 'down';
  onPress?: () => void;
};

/** A hunting ground in the colour that it has on the map. */
export const GroundBand = ({ name, color, note, arrow, onPress }: Props) => {
  // A missing or malformed colour becomes white, so that the contrast check below has a real
  // colour to judge.
  const backgroundColor = isHexColor(color) ? color : colors.white;
  const letters = { color: isLightColor(backgroundColor) ? colors.black : colors.white };
  const band = (
    <View style={[styles.band, { backgroundColor }, arrow && styles.head]}>
      <Text numberOfLines={2} style={[styles.name, letters]}>
        {name}
      </Text>
      {note && (
        <Text numberOfLines={1} style={[styles.note, letters]}>
          {note}
        </Text>
      )}
      {arrow && (
        <View style={styles.arrow}>
          <MaterialCommunityIcons name={`chevron-${arrow}`} size={28} {...letters} />
        </View>
      )}
    </View>
  );
  if (!onPress) return band;
  // Without an arrow aria-expanded stays undefined, so a plain button is not announced as a
  // collapsed list.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[name, note].filter(Boolean).join(', ')}
      aria-expanded={arrow && arrow === 'up'}
      onPress={onPress}
    >
      {band}
    </TouchableOpacity>
  );
};

/**
 * Room on both sides, which keeps the centred name clear of the arrow: the icon's 28 and its 10
 * from the edge take 38 of the 44.
 */
const ARROW = 44;

const styles = StyleSheet.create({
  band: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 10,
    boxShadow: '0 1px 4px rgba(64,61,57,0.12)',
  },
  name: { fontFamily: 'Roboto-Medium', fontSize: 17, textAlign: 'center' },
  note: { fontSize: 14, textAlign: 'center', opacity: 0.7 },
  head: { minHeight: 60, paddingHorizontal: ARROW },
  arrow: { position: 'absolute', right: 10 },
});
