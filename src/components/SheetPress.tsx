import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BaseButton, type BaseButtonProps } from 'react-native-gesture-handler';
import { onKeys } from './onKeys';

type Props = Omit<BaseButtonProps, 'onPress' | 'style' | 'accessibilityRole'> & {
  /** For one of several that exclude each other, or a switch. */
  isChosen?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** Takes a press inside a sheet, and leaves the sheet to a finger that pulls. */
export const SheetPress = ({ isChosen, style, onPress, ...rest }: Props) => {
  const [isPressed, setPressed] = useState(false);
  const isIdle = rest.enabled === false;
  const forBrowsers = { 'aria-pressed': isChosen, 'aria-disabled': isIdle, tabIndex: 0 };
  return (
    <BaseButton
      // In browsers nothing else feels a press.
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
