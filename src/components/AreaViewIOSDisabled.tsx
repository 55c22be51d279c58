import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';

type Props = PropsWithChildren<{ styles?: StyleProp<ViewStyle> }>;

export const AreaViewIOSDisabled = ({ children, styles }: Props) =>
  platformName() === 'ios' ? children : <SafeAreaView style={styles}>{children}</SafeAreaView>;
