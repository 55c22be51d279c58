/*
 * Draws a row with the chosen item, or the placeholder while nothing is chosen, and on a press
 * unfolds the other items beneath it. The choice lives in the component's own state: picking an
 * item stores it, reports it to the caller and folds the list. Items are compared and keyed by
 * their JSON text, so the data should hold no two items with equal content.
 */
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type Props<Item> = {
  data: Item[];
  /** What is chosen at the start. */
  value?: Item;
  disabled?: boolean;
  placeholder?: string;
  onSelect?: (item: Item) => void;
  /** The text that an item is shown by. */
  nameExtractor?: (item: Item) => string;
};

/** A choice whose list unfolds below it, in place. */
export const DropDown = <Item,>({
  data,
  value,
  disabled,
  placeholder,
  onSelect,
  nameExtractor = String,
}: Props<Item>) => {
  // The prop is read on the first render only, so a later change of it does not show. A caller
  // that has to replace the choice from outside must mount the component anew, for instance with
  // another key.
  const [chosen, setChosen] = useState(value);
  const [isOpen, setOpen] = useState(false);
  // What is read anew has the same content, yet is another object.
  const others = data.filter(item => JSON.stringify(item) !== JSON.stringify(chosen));

  const choose = (item: Item) => {
    setChosen(item);
    // Runs for picks from the list only. The initial value is not reported, so the caller has to
    // know it already.
    onSelect?.(item);
    setOpen(false);
  };

  return (
    <ShadowWrapper viewStyle={styles.card}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        disabled={disabled}
        style={styles.row}
        onPress={() => setOpen(!isOpen)}
      >
        <Text style={[styles.text, chosen === undefined && { color: colors.grey }]}>
          {chosen === undefined ? placeholder : nameExtractor(chosen)}
        </Text>
        <SimpleLineIcons name={isOpen ? 'arrow-up' : 'arrow-down'} size={18} color={colors.grey} />
      </Pressable>
      {isOpen &&
        others.map(item => (
          <View key={JSON.stringify(item)} style={styles.line}>
            <Pressable accessibilityRole="button" style={styles.row} onPress={() => choose(item)}>
              <Text style={styles.text}>{nameExtractor(item)}</Text>
            </Pressable>
          </View>
        ))}
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 10, backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
  line: { borderTopWidth: 1, borderColor: colors['light-grey'] },
  text: { flex: 1, fontSize: 16, color: colors.black },
});
