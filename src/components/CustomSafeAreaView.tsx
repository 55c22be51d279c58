import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';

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
  const { top, bottom } = useSafeAreaInsets();
  const padding =
    platformName() === 'ios'
      ? undefined
      : { paddingTop: top + paddingTop, paddingBottom: bottom + paddingBottom };
  return <View style={[{ flex: 1 }, padding, style]}>{children}</View>;
};
