import { Keyboard, Pressable, View, type ViewProps } from 'react-native';

/** A view; a tap that no child takes closes the keyboard. */
export const DismissKeyboardHOC = (props: ViewProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    style={{ flex: 1 }}
    onPress={() => Keyboard.dismiss()}
  >
    <View {...props} />
  </Pressable>
);
