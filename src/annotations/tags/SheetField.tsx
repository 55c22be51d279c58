import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import type { ComponentProps } from 'react';
import { FormField } from '../../components/form/FormField';

/** A field inside a sheet, which makes room for the keyboard while the field is in use. */
export const SheetField = ({ onFocus, onBlur, ...field }: ComponentProps<typeof FormField>) => {
  const { animatedKeyboardState } = useBottomSheetInternal();
  const aimAt = (target?: number) => animatedKeyboardState.set(state => ({ ...state, target }));
  return (
    <FormField
      {...field}
      onFocus={event => {
        aimAt(Number(event.nativeEvent.target));
        onFocus?.(event);
      }}
      onBlur={event => {
        aimAt(undefined);
        onBlur?.(event);
      }}
    />
  );
};
