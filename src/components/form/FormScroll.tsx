import { type PropsWithChildren, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';
import { keepKeyboard } from '../../platform/keepKeyboard';
import { dragWithKeyboard } from '../../platform/keyboard';
import { column } from '../column';

type Field = {
  measureLayout?: (
    to: ViewInstance,
    onMeasured: (x: number, y: number, width: number, height: number) => void,
  ) => void;
};

/** Room for the error below the field in use. */
const SPARE = 70;

/** Scrolls a long form, so that the field in use stays clear of the keyboard. */
export const FormScroll = ({ children }: PropsWithChildren) => {
  const scroll = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const field = useRef<Field>(undefined);
  const seen = useRef({ top: 0, height: 0 });

  const reveal = () => {
    if (!content.current) return;
    field.current?.measureLayout?.(content.current, (_x, y, _width, height) => {
      const { top, height: room } = seen.current;
      const hidden = y + height + SPARE - (top + room);
      if (y < top) scroll.current?.scrollTo({ y: y - SPARE });
      else if (hidden > 0) scroll.current?.scrollTo({ y: top + hidden });
    });
  };

  return (
    <ScrollView
      ref={scroll}
      contentContainerStyle={{ flexGrow: 1 }}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dragWithKeyboard}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        seen.current.top = nativeEvent.contentOffset.y;
      }}
      // The keyboard takes its room after the field has got the focus, so the form scrolls again.
      onLayout={({ nativeEvent }) => {
        seen.current.height = nativeEvent.layout.height;
        reveal();
      }}
    >
      <View
        {...keepKeyboard}
        ref={content}
        style={styles.content}
        onFocus={event => {
          field.current = event.target as unknown as Field;
          reveal();
        }}
        onBlur={() => {
          field.current = undefined;
        }}
      >
        {children}
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: { ...column, flexGrow: 1, padding: 24, gap: 12 },
});
