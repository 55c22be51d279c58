/*
 * Draws a dialog with a card of options, of which the row matching `chosen` is marked. Two
 * measurements, the room of the scroll view and the length of its content, decide whether the list
 * scrolls or leaves a drag to the card's swipe handlers. A press hands the whole option to
 * `onChoose` and doesn't call `onClose`, so the owner decides whether a choice also closes the
 * dialog.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { AppModal } from './AppModal';
import { Text } from './Text';
import { useSwipe } from './useSwipe';

/**
 * The label is also the key of its row, so labels must differ within one list.
 */
export type Option<Value> = { label: string; value: Value };

type Props<Value> = {
  label: string;
  isVisible: boolean;
  options: Option<Value>[];
  chosen?: Option<Value>;
  onChoose: (option: Option<Value>) => void;
  onClose: () => void;
};

export const OptionList = <Value,>({
  label,
  isVisible,
  options,
  chosen,
  onChoose,
  onClose,
}: Props<Value>) => {
  const swipe = useSwipe(onClose);
  // Holds the measured height plus 1. With a height of 400, a content of 401 still counts as
  // fitting, so a fraction lost in rounding doesn't make the list scroll.
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  return (
    <AppModal label={label} isVisible={isVisible} onClose={onClose}>
      <View style={styles.card} {...swipe}>
        <ScrollView
          // A list that fits doesn't scroll, and so leaves swipes to the card.
          scrollEnabled={length > room}
          onLayout={event => setRoom(event.nativeEvent.layout.height + 1)}
          onContentSizeChange={(_, height) => setLength(height)}
        >
          {options.map((option, index) => {
            // Compares the values, not the options, so a `chosen` that was built anew still
            // matches. Values that are objects must be the same object.
            const isChosen = option.value === chosen?.value;
            return (
              <Pressable
                key={option.label}
                accessibilityRole="radio"
                aria-checked={isChosen}
                style={[styles.row, index < options.length - 1 && styles.line]}
                onPress={() => onChoose(option)}
              >
                <Text style={[styles.label, isChosen && { color: colors.yelow }]}>
                  {option.label}
                </Text>
              </Pressable>
            );
          })}
        </ScrollView>
      </View>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  card: {
    maxHeight: '80%',
    borderRadius: 10,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  row: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 12 },
  line: { borderBottomWidth: 1, borderColor: colors['light-grey'] },
  label: { fontSize: 16, color: colors.brown },
});
