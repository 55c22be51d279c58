import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { colors } from '../../resources/colors';

type Props = { secure: boolean; onToggle: () => void };

/** Lies over the right end of a password field and shows or hides what was typed. */
export const EyeButton = ({ secure, onToggle }: Props) => (
  <TouchableOpacity
    accessibilityRole="switch"
    accessibilityState={{ checked: !secure }}
    testID="eye-button"
    style={styles.area}
    onPress={onToggle}
  >
    <MaterialCommunityIcons name={secure ? 'eye' : 'eye-off'} size={24} color={colors.grey} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: 56,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
