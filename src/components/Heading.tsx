import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { SLOT } from './ChatHeader';
import { fitText, spokenFor } from './fitText';
import { Title, titleVariant } from './Title';

type Props = {
  children: string;
  /** Width left free behind a short title, which then stands in the middle of the screen. */
  spare?: number;
  style?: StyleProp<TextStyle>;
};

/** Sizes of the letters, in points. */
const [LARGE, SMALL] = [20, 13];

/**
 * The title of a screen, in up to two lines. Its letters get smaller when it is long; a name that
 * would then be too small to read ends in dots.
 */
export const Heading = ({ children, spare = SLOT, style }: Props) => {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const fitted = fitText(children, { width, size: LARGE, lines: 2 });
  const { size, text } = fitted.size < SMALL ? { size: LARGE, text: children } : fitted;
  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.text}>
        <Title
          accessibilityLabel={spokenFor(children, text)}
          variant={titleVariant.h5}
          textAlign="center"
          numberOfLines={2}
          styles={[style, { fontSize: size }]}
        >
          {text}
        </Title>
      </View>
      <View style={{ flexGrow: 1000, maxWidth: spare }} />
    </View>
  );
};

const styles = StyleSheet.create({
  box: { width: '100%', flexDirection: 'row' },
  text: { flexGrow: 1, flexShrink: 1 },
});
