import BottomSheet, { type BottomSheetProps } from '@gorhom/bottom-sheet';
import type { ViewStyle } from 'react-native';

/** A browser's class for it (`public/index.html`): no focus scrolls the sheet while it slides in. */
const still = { $$css: true, class: 'still' } as ViewStyle;

/** A sheet that slides in from below and is pulled up and down by hand. */
export const Sheet = (props: BottomSheetProps) => (
  <BottomSheet containerStyle={still} {...props} />
);
