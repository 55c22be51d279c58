import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { SheetPress } from '../../components/SheetPress';
import { colors } from '../../resources/colors';
import { TRAIL_COLOR } from '../records';

export const trailColorOptions = [
  TRAIL_COLOR,
  '#eb8f4c',
  '#ebc74c',
  '#6be664',
  '#4cc6eb',
  '#285ae6',
  '#8b07e8',
];

type Props = { value?: string; onPress: (color: string) => void };

/** Only what the user chooses is reported. */
export const TrailColorSelect = ({ value = TRAIL_COLOR, onPress }: Props) => {
  const { width } = useWindowDimensions();
  const side = Math.min(56, (width - 50) / trailColorOptions.length - 10);
  return (
    <ShadowWrapper viewStyle={styles.card}>
      {trailColorOptions.map(color => {
        const isChosen = color === value;
        return (
          <SheetPress
            key={color}
            accessibilityRole="radio"
            accessibilityLabel={color}
            isChosen={isChosen}
            style={[
              styles.circle,
              { width: side, height: side, borderColor: color },
              !isChosen && { backgroundColor: color },
            ]}
            onPress={() => onPress(color)}
          >
            {isChosen && <Ionicons name="checkmark" size={28} color={color} />}
          </SheetPress>
        );
      })}
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 10,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  circle: { borderRadius: 100, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
});
