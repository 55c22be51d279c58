import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { colors } from '../../resources/colors';

type Props = PropsWithChildren<{ onPress: () => void; style?: StyleProp<ViewStyle> }>;

/** Reaches in from the left edge and leads to a screen. */
export const DrawerBar = ({ onPress, style, children }: Props) => (
  <ShadowWrapper containerViewStyle={styles.place} viewStyle={styles.corners}>
    <TouchableOpacity
      accessibilityRole="button"
      style={[styles.bar, styles.corners, style]}
      onPress={onPress}
    >
      {children}
    </TouchableOpacity>
  </ShadowWrapper>
);

const styles = StyleSheet.create({
  place: { marginBottom: 10, paddingRight: 20 },
  corners: { borderTopRightRadius: 10, borderBottomRightRadius: 10 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 52,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
});
