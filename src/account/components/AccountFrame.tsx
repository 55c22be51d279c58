import type { PropsWithChildren, ReactNode } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { BackButton } from '../../components/BackButton';
import { ChatHeader } from '../../components/ChatHeader';
import { CustomSafeAreaView } from '../../components/CustomSafeAreaView';
import { ChatContainer } from '../../components/ScreenBody';
import { Title, titleVariant } from '../../components/Title';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';

type Props = PropsWithChildren<{
  title: string;
  /** Instead of going back. */
  onBack?: () => void;
  renderRight?: ReactNode;
  bgFill?: boolean;
}>;

/** Header with a way back, and the rounded body of every screen of the account. */
export const AccountFrame = ({ title, onBack, renderRight, bgFill, children }: Props) => (
  <KeyboardAvoidingView behavior="padding" style={styles.screen}>
    <CustomSafeAreaView>
      <View onTouchEnd={() => Keyboard.dismiss()}>
        <ChatHeader
          isIosTopOffset={platformName() === 'ios'}
          bgFill={bgFill}
          renderLeft={<BackButton onPress={onBack} />}
          renderRight={renderRight}
        >
          <Title variant={titleVariant.h5} textAlign="center">
            {title}
          </Title>
        </ChatHeader>
      </View>
      <ChatContainer style={{ paddingTop: 0, paddingBottom: 0 }}>{children}</ChatContainer>
    </CustomSafeAreaView>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  // Not by `flex`: a browser would let the whole page scroll instead of the body.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.brown },
});
