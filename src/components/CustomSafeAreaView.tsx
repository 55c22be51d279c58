import { useIsFocused } from '@react-navigation/native';
import { createContext, type PropsWithChildren, useContext } from 'react';
import { StatusBar, type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';

/**
 * True inside a frame that keeps clear of the phone's bars, so that no view within does so again.
 */
const IsClearOfBars = createContext(false);

const noInsets = { top: 0, bottom: 0 };

type FrameProps = PropsWithChildren<{ styles?: StyleProp<ViewStyle> }>;

export const AreaViewIOSDisabled = ({ children, styles }: FrameProps) =>
  platformName() === 'ios' ? (
    children
  ) : (
    <SafeAreaView style={styles}>
      <IsClearOfBars.Provider value={true}>{children}</IsClearOfBars.Provider>
    </SafeAreaView>
  );

type Props = PropsWithChildren<{
  paddingTop?: number;
  paddingBottom?: number;
  style?: StyleProp<ViewStyle>;
}>;

export const CustomSafeAreaView = ({
  paddingTop = 0,
  paddingBottom = 0,
  style,
  children,
}: Props) => {
  const insets = useSafeAreaInsets();
  const { top, bottom } = useContext(IsClearOfBars) ? noInsets : insets;
  const padding =
    platformName() === 'ios'
      ? undefined
      : { paddingTop: top + paddingTop, paddingBottom: bottom + paddingBottom };
  return <View style={[{ flex: 1 }, padding, style]}>{children}</View>;
};

/** Makes the phone's clock and battery black while a screen with a light upper edge shows. */
export const DarkStatusBar = () => useIsFocused() && <StatusBar barStyle="dark-content" />;
