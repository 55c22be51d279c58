import type { PropsWithChildren } from 'react';
import { Modal, type ModalProps, Pressable, StyleSheet, View } from 'react-native';
import { Root } from '../platform/frame';
import { platformName } from '../platform/platformName';
import { Shield } from './ClosingShade';

export type AppModalProps = PropsWithChildren<
  Omit<ModalProps, 'visible' | 'onRequestClose'> & {
    /** Read out by screen readers: what the layer asks or offers. */
    label: string;
    isVisible: boolean;
    /** Called at the phone's back key and at a press beside the content. */
    onClose?: () => void;
    onBackButtonPress?: () => void;
    onBackdropPress?: () => void;
  }
>;

/**
 * React Native opens no dialog on an iPhone while another one still fades away. `none` can go when
 * it does.
 */
const animationType = platformName() === 'ios' ? 'none' : 'fade';

/** A layer over the whole screen, with a shade that takes the presses beside the content. */
export const AppModal = ({
  isVisible,
  label,
  onClose,
  onBackButtonPress = onClose,
  onBackdropPress = onClose,
  children,
  ...rest
}: AppModalProps) => (
  <Modal
    transparent
    animationType={animationType}
    statusBarTranslucent
    aria-label={label}
    {...rest}
    visible={isVisible}
    onRequestClose={onBackButtonPress}
  >
    <Root>
      <View style={styles.layer}>
        <Pressable
          accessible={false}
          testID="backdrop"
          style={[StyleSheet.absoluteFill, styles.shade]}
          onPress={onBackdropPress}
        />
        {children}
        {!isVisible && <Shield />}
      </View>
    </Root>
  </Modal>
);

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', padding: 20 },
  shade: { backgroundColor: 'rgba(0,0,0,0.7)' },
});
