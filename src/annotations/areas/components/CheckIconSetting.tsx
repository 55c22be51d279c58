/*
 * Draws one row with a picture, a name and a round tick, inside a single pressable that is
 * announced as a checkbox. The row keeps no state of its own: a press only calls onPress, and the
 * tick changes when the parent passes another `checked`.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet, View } from 'react-native';
import { type ImageSource, Participant } from '../../../components/Participant';
import { ShadowWrapper } from '../../../components/ShadowWrapper';
import { colors } from '../../../resources/colors';

type Props = { label: string; picture: ImageSource; checked: boolean; onPress: () => void };

/** A dog or a person to choose. */
export const CheckIconSetting = ({ label, picture, checked, onPress }: Props) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={checked}
    onPress={onPress}
  >
    <ShadowWrapper viewStyle={styles.row}>
      <Participant
        showName
        name={label}
        imageSource={picture}
        containerStyle={styles.person}
        nameStyle={styles.name}
      />
      <View style={[styles.circle, checked && styles.checked]}>
        <MaterialCommunityIcons name="check" size={20} color={colors.white} />
      </View>
    </ShadowWrapper>
  </Pressable>
);

/**
 * The white tick is drawn in both states. Unchecked it is white on the white row and can't be
 * seen; the coloured fill of `checked` brings it out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingLeft: 6,
    paddingRight: 15,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  person: { flex: 1 },
  name: { fontSize: 16 },
  circle: {
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: colors.yelow, borderColor: colors.yelow },
});
