/*
 * Draws a text field whose label lies inside it while it is empty and unfocused, and otherwise
 * stands above it. The position of the label follows the focus and a copy of the text kept here,
 * which is fed both by typing and by the `value` property.
 */
import { type Ref, useEffect, useState } from 'react';
import { type ColorValue, StyleSheet, type TextInputProps, View } from 'react-native';
import { colors } from '../resources/colors';
import { FloatingLabel } from './FloatingLabel';
import { ShadowWrapper } from './ShadowWrapper';
import { TextInput, type TextInputHandle } from './TextInput';
import { useFocus } from './useFocus';

type Props = Omit<TextInputProps, 'placeholder'> & {
  /** The field's label, which lies in the empty field and rises when the field is used. */
  title?: string;
  innerRef?: Ref<TextInputHandle>;
  /**
   * Colours the text at once, but the border only while the label is up. A locked field turns grey
   * regardless, as that style comes later in the list.
   */
  color?: ColorValue;
};

export const InputLight = ({
  title = '',
  value,
  innerRef,
  onChange,
  editable,
  color,
  style,
  ...rest
}: Props) => {
  // `listeners` are spread after `rest` on the field, so they take the place of handlers of the
  // same name.
  const [isFocused, listeners] = useFocus(rest);
  // A copy, so that the label also works for a caller that passes no `value`.
  const [text, setText] = useState('');
  const isUp = isFocused || text !== '';

  // Ignores an emptied value: the label stays where it is.
  useEffect(() => {
    if (value) setText(value);
  }, [value]);

  return (
    <View style={styles.widget}>
      <ShadowWrapper>
        <TextInput
          ref={innerRef}
          accessibilityLabel={title}
          {...rest}
          value={value}
          editable={editable}
          placeholder=""
          onChange={event => {
            setText(event.nativeEvent.text);
            onChange?.(event);
          }}
          {...listeners}
          style={[
            styles.field,
            color !== undefined && { color },
            isUp && color !== undefined && { borderColor: color },
            editable === false && styles.locked,
            style,
          ]}
        />
      </ShadowWrapper>
      <FloatingLabel isUp={isUp}>{title}</FloatingLabel>
    </View>
  );
};

/**
 * The border is there from the start, in white, so that colouring it does not shift the text. The
 * padding at the top makes room for the raised label.
 */
const styles = StyleSheet.create({
  widget: { width: '100%', paddingTop: 15 },
  field: {
    width: '100%',
    minHeight: 50,
    paddingHorizontal: 15,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  locked: { color: colors.grey, borderColor: colors.grey },
});
