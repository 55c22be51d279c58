/*
 * Lays a dark modal over the screen, draws the caller's content in it and puts a round close
 * button on top. The swipe, the button and the modal's own close request (Android's back button)
 * end in the same `onClose`. The layer keeps no open state: it is visible as long as the caller
 * renders it.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { PropsWithChildren } from 'react';
import { Modal, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { useSwipe } from './useSwipe';

/**
 * Widens the 48 point button by 16 on each side, to 80 by 80, which reaches the screen's right
 * edge.
 */
const HIT_SLOP = 16;

type Props = PropsWithChildren<{
  label: string;
  /** False where the content has swipes of its own. */
  closesBySwipe?: boolean;
  onClose: () => void;
}>;

/** A dark layer for pictures, which a swipe or its cross closes. */
export const FullScreen = ({ label, closesBySwipe = true, onClose, children }: Props) => {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  // Called even when `closesBySwipe` is false, because hooks must run in the same order on each
  // render; the handlers are then just not spread on the view.
  const swipe = useSwipe(onClose);
  return (
    <Modal
      aria-label={label}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <View style={styles.shade} {...(closesBySwipe && swipe)}>
        {children}
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('button.close')}
          hitSlop={HIT_SLOP}
          style={[styles.close, { top: top + 16 }]}
          onPress={onClose}
        >
          <MaterialCommunityIcons name="close" size={26} color={colors.white} />
        </TouchableOpacity>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  shade: { flex: 1, backgroundColor: 'rgba(0,0,0,0.92)' },
  close: {
    position: 'absolute',
    right: 16,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brown,
  },
});
