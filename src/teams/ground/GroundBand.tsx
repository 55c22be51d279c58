import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { isHexColor, isLightColor } from '../../resources/utils/numbers';

type Props = { name: string; color?: string; onPress?: () => void };

/** A hunting ground in the colour that it has on the map. */
export const GroundBand = ({ name, color, onPress }: Props) => {
  const backgroundColor = isHexColor(color) ? color : colors.white;
  const letters = isLightColor(backgroundColor) ? colors.black : colors.white;
  const band = (
    <View style={[styles.band, { backgroundColor }]}>
      <Text numberOfLines={2} style={[styles.name, { color: letters }]}>
        {name}
      </Text>
    </View>
  );
  if (!onPress) return band;
  return (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={name} onPress={onPress}>
      {band}
    </TouchableOpacity>
  );
};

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
});
