import { Keyboard, View, type ViewProps } from 'react-native';

/** A view; a tap that no child takes closes the keyboard. */
export const DismissKeyboardHOC = (props: ViewProps) => (
  <View
    {...props}
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => Keyboard.dismiss()}
  />
);
