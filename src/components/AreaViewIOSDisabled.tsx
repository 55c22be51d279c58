import { createContext, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';

type Props = PropsWithChildren<{ styles?: StyleProp<ViewStyle> }>;

/** True inside a frame that keeps clear of the phone's bars: nobody need do so again. */
export const IsClearOfBars = createContext(false);

export const AreaViewIOSDisabled = ({ children, styles }: Props) =>
  platformName() === 'ios' ? (
    children
  ) : (
    <SafeAreaView style={styles}>
      <IsClearOfBars.Provider value={true}>{children}</IsClearOfBars.Provider>
    </SafeAreaView>
  );
