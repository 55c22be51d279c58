/*
 * Shows a box with an optional label that flips when pressed. The ticked state lives in the
 * component: props give its start, and onChange carries each new value out to the parent.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { colors } from '../../resources/colors';
import { Text } from '../Text';

type IconName = ComponentProps<typeof MaterialCommunityIcons>['name'];

type Props = TouchableOpacityProps & {
  /** The state at first; afterwards the box keeps its own. */
  checked?: boolean;
  defaultChecked?: boolean;
  iconName?: IconName;
  checkedIconName?: IconName;
  size?: number;
  color?: string;
  label?: string;
  onChange?: (checked: boolean) => void;
};

export const CheckboxComponent = ({
  checked,
  defaultChecked = false,
  iconName = 'checkbox-blank-outline',
  checkedIconName = 'checkbox-marked',
  size = 24,
  color = colors.yelow,
  label = '',
  disabled = false,
  onChange,
  style,
  ...rest
}: Props) => {
  // With checked false and defaultChecked true the box starts empty, since ?? falls back just for
  // null or undefined.
  const [isTicked, setTicked] = useState(checked ?? defaultChecked);
  const flip = () => {
    // Both calls read isTicked of the same render, so the parent hears the value that the box will
    // show: from false, both get true.
    setTicked(!isTicked);
    onChange?.(!isTicked);
  };
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      accessibilityLabel={label || undefined}
      {...rest}
      disabled={disabled}
      onPress={flip}
      style={[styles.row, disabled && { opacity: 0.6 }, style]}
    >
      <MaterialCommunityIcons
        name={isTicked ? checkedIconName : iconName}
        size={size}
        color={color}
      />
      {label ? <Text style={styles.label}>{label}</Text> : null}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 8 },
  label: { fontSize: 16, color: colors.brown },
});
