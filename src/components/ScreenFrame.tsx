import type { PropsWithChildren, ReactNode } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';
import { colors } from '../resources/colors';
import { BackButton } from './BackButton';
import { ChatContainer } from './ChatContainer';
import { ChatHeader } from './ChatHeader';
import { CustomSafeAreaView } from './CustomSafeAreaView';
import { FittedText } from './FittedText';
import { Heading } from './Heading';

type Props = PropsWithChildren<{
  title: string;
  /** A line of text below the title. */
  status?: string;
  /** Called in place of going back. */
  onBack?: () => void;
  renderRight?: ReactNode;
  bgFill?: boolean;
}>;

/** A screen's header with its way back, and the rounded body below. */
export const ScreenFrame = ({ title, status, onBack, renderRight, bgFill, children }: Props) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // Android's keyboard covers the phone's own bar, for which the area within keeps room already.
      keyboardVerticalOffset={platformName() === 'ios' ? 0 : -bottom}
      style={styles.screen}
    >
      <CustomSafeAreaView>
        <View onTouchEnd={() => Keyboard.dismiss()}>
          <ChatHeader
            bgFill={bgFill}
            renderLeft={<BackButton onPress={onBack} />}
            renderRight={renderRight}
          >
            {title ? <Heading spare={renderRight ? 0 : undefined}>{title}</Heading> : null}
            {status ? <FittedText style={styles.status}>{status}</FittedText> : null}
          </ChatHeader>
        </View>
        <ChatContainer style={{ paddingTop: 0, paddingBottom: 0 }}>{children}</ChatContainer>
      </CustomSafeAreaView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  // Not by `flex`: a browser would let the whole page scroll instead of the body.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.brown },
  status: { fontSize: 14, color: colors.whiteLight },
});
