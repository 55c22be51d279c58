import { Keyboard, View, type ViewProps } from 'react-native';

/** A view that closes the keyboard at a tap which no child takes. */
export const DismissKeyboardHOC = (props: ViewProps) => (
  <View
    {...props}
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => Keyboard.dismiss()}
  />
);
