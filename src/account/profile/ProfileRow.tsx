/*
 * Draws a button with its label on the left and a chevron on the right. It knows nothing of
 * navigation: the parent decides in `onPress` where the row leads.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type Props = { label: string; onPress: () => void };

/** Leads from the profile to a screen of its own. */
export const ProfileRow = ({ label, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.row}
    onPress={onPress}
  >
    <Text style={styles.label}>{label}</Text>
    <MaterialCommunityIcons name="chevron-right" size={26} color={colors.grey} />
  </Pressable>
);

/**
 * The height is a minimum, so the row can grow with a larger system font, and 60 keeps it easy to
 * hit.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingLeft: 18,
    paddingRight: 12,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
    backgroundColor: colors.white,
  },
  label: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
