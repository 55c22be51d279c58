/*
 * Draws a button that opens a list of options and shows the label of the chosen one. The choice
 * lives in local state: it starts from the owner's value, follows that value when it changes to a
 * listed one, and moves when the user picks. The owner hears of a pick through `onValueChange` but
 * needn't send the value back.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { useOnChange } from '../resources/utils/hooks';
import { type Option, OptionList } from './OptionList';
import { ShadowWrapper } from './ShadowWrapper';
import { Text } from './Text';

type Props<Value> = {
  options: Option<Value>[];
  value?: Value;
  onValueChange?: (value: Value) => void;
  /** Name of the choice, shown while nothing is chosen. */
  label?: string;
  /**
   * Tints the chosen text and the arrow; while nothing is chosen the text stays grey.
   */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export const SelectLight = <Value,>({
  options,
  value,
  onValueChange,
  label,
  color,
  style,
}: Props<Value>) => {
  const [shown, setShown] = useState(value);
  const [isOpen, setOpen] = useState(false);

  // Keeps the earlier choice when the new value is none of the options.
  useOnChange(value, () => {
    // Values match by strict equality, so '1' misses an option with 1. Going back to undefined
    // clears nothing unless an option holds undefined.
    if (options.some(option => option.value === value)) setShown(value);
  });
  // Looked up on each draw, so a choice that has left the options falls back to `label`. Of
  // options with equal values the first wins.
  const chosen = options.find(option => option.value === shown);

  const choose = (option: Option<Value>) => {
    setShown(option.value);
    onValueChange?.(option.value);
    setOpen(false);
  };

  return (
    <>
      <ShadowWrapper>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={[label, chosen?.label].filter(Boolean).join(': ')}
          aria-expanded={isOpen}
          style={[styles.head, style]}
          onPress={() => setOpen(true)}
        >
          <Text
            numberOfLines={1}
            style={[styles.text, { color: chosen ? (color ?? colors.black) : colors.grey }]}
          >
            {chosen?.label ?? label}
          </Text>
          <MaterialCommunityIcons name="menu-down" size={16} color={color ?? colors.black} />
        </Pressable>
      </ShadowWrapper>
      <OptionList
        label={label ?? ''}
        isVisible={isOpen}
        options={options}
        chosen={chosen}
        onChoose={choose}
        onClose={() => setOpen(false)}
      />
    </>
  );
};

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  text: { flex: 1, fontSize: 16 },
});
