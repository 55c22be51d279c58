/*
 * Makes two screen bodies with round upper corners that differ only in the space they leave at the
 * bottom.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../resources/colors';

type Props = PropsWithChildren<{ backgroundColor?: string; style?: StyleProp<ViewStyle> }>;

/**
 * `spaceBelow` turns the phone's bottom inset into padding. `style` comes last and can override
 * it.
 */
const makeBody =
  (spaceBelow: (inset: number) => number) =>
  ({ backgroundColor = colors['light-grey2'], style, children }: Props) => {
    const { bottom } = useSafeAreaInsets();
    return (
      <View style={[styles.body, { backgroundColor, paddingBottom: spaceBelow(bottom) }, style]}>
        {children}
      </View>
    );
  };

/** The body of a screen below its `ChatHeader`. */
export const ChatContainer = makeBody(inset => Math.max(inset, 30));

/**
 * Adds to the inset: 34 gives 39 and 0 gives 5, where `ChatContainer` leaves 34 and 30.
 */
export const ContactsContainer = makeBody(inset => inset + 5);

const styles = StyleSheet.create({
  body: {
    flex: 1,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    paddingTop: 12,
    overflow: 'hidden',
  },
});
