import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { BackButton } from './BackButton';
import { ChatContainer } from './ChatContainer';
import { ChatHeader } from './ChatHeader';
import { CustomSafeAreaView } from './CustomSafeAreaView';
import { FittedText } from './FittedText';
import { fitText, spokenFor } from './fitText';
import { Title, titleVariant } from './Title';

type Props = PropsWithChildren<{
  title: string;
  /** A line below the title. */
  status?: string;
  /** Instead of going back. */
  onBack?: () => void;
  renderRight?: ReactNode;
  bgFill?: boolean;
}>;

/** Points. */
const [LARGE, SMALL] = [20, 13];

/** Whole in two lines where the type can still be read; a longer name, which somebody gave, ends in dots. */
const Heading = ({ children }: { children: string }) => {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const fitted = fitText(children, { width, size: LARGE, lines: 2 });
  const { size, text } = fitted.size < SMALL ? { size: LARGE, text: children } : fitted;
  return (
    <View style={styles.heading} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Title
        accessibilityLabel={spokenFor(children, text)}
        variant={titleVariant.h5}
        textAlign="center"
        numberOfLines={2}
        styles={{ fontSize: size }}
      >
        {text}
      </Title>
    </View>
  );
};

/** A screen's header with its way back, and the rounded body below. */
export const ScreenFrame = ({ title, status, onBack, renderRight, bgFill, children }: Props) => (
  <KeyboardAvoidingView behavior="padding" style={styles.screen}>
    <CustomSafeAreaView>
      <View onTouchEnd={() => Keyboard.dismiss()}>
        <ChatHeader
          bgFill={bgFill}
          renderLeft={<BackButton onPress={onBack} />}
          renderRight={renderRight}
        >
          {title ? <Heading>{title}</Heading> : null}
          {status ? <FittedText style={styles.status}>{status}</FittedText> : null}
        </ChatHeader>
      </View>
      <ChatContainer style={{ paddingTop: 0, paddingBottom: 0 }}>{children}</ChatContainer>
    </CustomSafeAreaView>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  // Not by `flex`: a browser would let the whole page scroll instead of the body.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.brown },
  heading: { width: '100%' },
  status: { fontSize: 14, color: colors.whiteLight },
});
