import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps, useEffect, useState } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '../resources/colors';
import { Text } from './Text';

/** How far beside the small box a finger may land. */
const REACH = 10;

type IconName = ComponentProps<typeof MaterialCommunityIcons>['name'];

type Props = Omit<PressableProps, 'style' | 'onPress'> & {
  /** The state that the owner gives; the box follows it whenever it changes. */
  checked?: boolean;
  defaultChecked?: boolean;
  iconName?: IconName;
  checkedIconName?: IconName;
  size?: number;
  color?: string;
  /** Text behind the box, which takes presses, too. */
  label?: string;
  onChange?: (checked: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

export const Checkbox = ({
  checked,
  defaultChecked = false,
  iconName = 'checkbox-blank-outline',
  checkedIconName = 'checkbox-marked',
  size = 24,
  color = colors.yelow,
  label,
  disabled = false,
  onChange,
  style,
  ...rest
}: Props) => {
  const [isTicked, setTicked] = useState(typeof checked === 'boolean' ? checked : defaultChecked);

  useEffect(() => {
    if (typeof checked === 'boolean') setTicked(checked);
  }, [checked]);

  const flip = () => {
    if (disabled) return;
    setTicked(!isTicked);
    onChange?.(!isTicked);
  };

  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isTicked}
      hitSlop={REACH}
      {...rest}
      disabled={disabled}
      onPress={flip}
      style={[label !== undefined && styles.row, style]}
    >
      <MaterialCommunityIcons
        name={isTicked ? checkedIconName : iconName}
        size={size}
        color={color}
        style={{ opacity: disabled ? 0.6 : 1 }}
      />
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <View style={styles.reach} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 8 },
  label: { fontSize: 16, color: colors.brown },
  // Browsers ignore `hitSlop`, so there a larger child takes the presses beside the box.
  reach: { position: 'absolute', top: -REACH, right: -REACH, bottom: -REACH, left: -REACH },
});
