import BottomSheet, {
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import type { ComponentProps, Ref } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';

/** A class of `public/index.html`: in a browser no focus scrolls the sheet while it slides in. */
export const still = { $$css: true, class: 'still' } as ViewStyle;

/**
 * @gorhom/bottom-sheet describes each part of a sheet as a control, which hides its content from
 * screen readers. These values can go when it leaves that to the app.
 */
const silent = { accessible: null, accessibilityRole: null, accessibilityLabel: null };

const Ground = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={[styles.ground, style, { pointerEvents }]} />
);

const Handle = (props: ComponentProps<typeof BottomSheetHandle>) => (
  <BottomSheetHandle {...props} {...silent} accessibilityHint={null} />
);

export type SheetHandle = BottomSheet;

/** A sheet that slides in from below and can be pulled up and down. */
export const Sheet = (props: BottomSheetProps & { ref?: Ref<SheetHandle> }) => (
  <BottomSheet
    containerStyle={still}
    backgroundComponent={Ground}
    handleComponent={Handle}
    {...silent}
    {...props}
  />
);

const styles = StyleSheet.create({ ground: { backgroundColor: colors.white, borderRadius: 15 } });
