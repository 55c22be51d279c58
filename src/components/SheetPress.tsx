import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { LegacyBaseButton, type LegacyBaseButtonProps } from 'react-native-gesture-handler';
import { onKeys } from './onKeys';

type Props = Omit<LegacyBaseButtonProps, 'onPress' | 'style' | 'accessibilityRole'> & {
  /** Whether the option is chosen or the switch is on. Missing for a plain button. */
  isChosen?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/**
 * A button inside a sheet. A finger that pulls moves the sheet instead. The package's newer buttons are
 * pressed also by a finger that is lifted beside them.
 */
export const SheetPress = ({ isChosen, style, onPress, ...rest }: Props) => {
  const [isPressed, setPressed] = useState(false);
  const isIdle = rest.enabled === false;
  const forBrowsers = { 'aria-pressed': isChosen, 'aria-disabled': isIdle, tabIndex: 0 };
  return (
    <LegacyBaseButton
      // In browsers only a button feels a press.
      accessibilityRole="button"
      accessibilityState={{ checked: isChosen, disabled: isIdle }}
      {...({ ...forBrowsers, ...(!isIdle && onKeys({ Enter: onPress, ' ': onPress })) } as object)}
      {...rest}
      style={[style, isPressed && { opacity: 0.5 }]}
      onActiveStateChange={setPressed}
      onPress={onPress}
    />
  );
};
