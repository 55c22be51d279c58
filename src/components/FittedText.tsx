import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { i18n } from '../resources/i18n';
import { fitText, spokenFor } from './fitText';
import { Text } from './Text';

type Props = Omit<TextProps, 'children' | 'numberOfLines'> & {
  children: string;
  /** How many lines the text may take before its letters get smaller. */
  lines?: number;
  style?: StyleProp<TextStyle>;
};

/** Height of a line, as a multiple of the letters' size. */
export const LINE_HEIGHT = 1.17;
const USUAL_SIZE = 14;

/** A text that is never cut off: where it has no room, it takes another line or smaller letters. */
export const FittedText = ({ children, lines = 2, style, ...rest }: Props) => {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const { fontSize = USUAL_SIZE, textTransform } = StyleSheet.flatten(style) ?? {};
  const text = textTransform === 'uppercase' ? i18n.toCapitals(children) : children;
  const fitted = fitText(text, { width, size: fontSize, lines });
  return (
    <Text
      accessibilityLabel={spokenFor(text, fitted.text)}
      {...rest}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[
        { width: '100%', textAlign: 'center' },
        style,
        { fontSize: fitted.size, lineHeight: Math.ceil(fitted.size * LINE_HEIGHT) },
      ]}
    >
      {fitted.text}
    </Text>
  );
};
