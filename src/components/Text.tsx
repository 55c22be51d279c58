import { Text as NativeText, type TextProps } from 'react-native';

/** All texts of the app: they keep their size whatever the phone's font setting says. */
export const Text = ({ style, ...rest }: TextProps) => (
  <NativeText
    allowFontScaling={false}
    {...rest}
    style={[{ fontFamily: 'Roboto-Regular' }, style]}
  />
);
