import { type PropsWithChildren, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';
import { IsClearOfBars } from './AreaViewIOSDisabled';

type Props = PropsWithChildren<{
  paddingTop?: number;
  paddingBottom?: number;
  style?: StyleProp<ViewStyle>;
}>;

const noInsets = { top: 0, bottom: 0 };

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
