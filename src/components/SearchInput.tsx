/*
 * Draws a search field with an icon, a hint while it is empty and a button to clear it. The field
 * keeps its own text, so it works whether or not the owner hands the typed text back. Typing,
 * clearing and a new `value` all pass through `change`, which updates the text and decides whether
 * the owner must hear of it.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { useOnChange } from '../resources/utils/hooks';
import { FieldHint } from './FieldHint';
import { ShadowWrapper } from './ShadowWrapper';
import { TextInput } from './TextInput';
import { useFocus } from './useFocus';

type Props = TextInputProps & { containerStyle?: StyleProp<ViewStyle> };

/**
 * Keeps the field's text. A text that the owner gives is reported once through `onChangeText`, as
 * if it had been typed.
 */
const useEchoedText = (value?: string, onChangeText?: (text: string) => void) => {
  const [text, setText] = useState(value);
  // The text that last went through `change`. As a ref it is up to date at once, without waiting
  // for a drawing. It starts undefined even if there is a first `value`, so that text still counts
  // as news.
  const told = useRef<string>(undefined);

  const change = (next?: string) => {
    setText(next);
    // After typing "an" the owner hears "an" and may pass it back as `value`. It then equals
    // `told`, so the echo isn't reported a second time.
    const isNews = next !== told.current;
    // Set before the owner is told, as that call may bring the same text back.
    told.current = next;
    // An undefined text empties the field without a report. An empty string is reported, which the
    // clear button needs.
    if (isNews && typeof next === 'string') onChangeText?.(next);
  };

  useOnChange(value, change);
  return [text, change] as const;
};

/**
 * The order of the props on the field matters: `rest` comes after the defaults, so a caller can
 * replace those, but before the text and the focus listeners, which must win.
 */
export const SearchInput = ({ value, onChangeText, containerStyle, style, ...rest }: Props) => {
  const { t } = useTranslation();
  const [isFocused, listeners] = useFocus(rest);
  const [text, setText] = useEchoedText(value, onChangeText);
  // The field's own placeholder is transparent by default because `FieldHint` draws the same
  // words. Without that they would show twice.
  return (
    <View style={containerStyle}>
      <ShadowWrapper viewStyle={[styles.band, isFocused && styles.focused]}>
        <MaterialCommunityIcons name="magnify" size={20} color={colors.grey} />
        <TextInput
          accessibilityLabel={rest.placeholder}
          autoCorrect={false}
          autoCapitalize="none"
          placeholderTextColor={colors.transparent}
          {...rest}
          value={text ?? ''}
          onChangeText={setText}
          {...listeners}
          style={[styles.field, style]}
        />
        {!text && rest.placeholder && (
          <FieldHint isItalic style={styles.hint}>
            {rest.placeholder}
          </FieldHint>
        )}
        {text ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('button.reset')}
            style={styles.clear}
            onPress={() => setText('')}
          >
            <MaterialCommunityIcons name="close" size={20} color={colors.grey} />
          </Pressable>
        ) : null}
      </ShadowWrapper>
    </View>
  );
};

/**
 * The sizes depend on each other: the band's 48 less two borders of 2 leaves 44 for the field, and
 * the hint's 43 is 13 + 20 + 10, from the band's padding, the icon and the field's padding.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingLeft: 13,
    borderRadius: 24,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  focused: { borderColor: colors.yelow },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 10,
    // Removes a browser's own outline, as the band around the field shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  // Begins behind the icon and the field's own padding.
  hint: { left: 43, right: 12 },
  clear: {
    width: 48,
    height: 48,
    marginRight: -2,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
