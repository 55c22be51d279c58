import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useState } from 'react';
import { Modal, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSwipe } from '../../components/useSwipe';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { ProgressCircle } from './ProgressCircle';

const HIT_SLOP = 16;

type Props = { uri: string; onClose: () => void };

/** One picture over the whole screen, for whoever asks to see the paper. */
export const LicenceViewer = ({ uri, onClose }: Props) => {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const swipe = useSwipe(onClose);
  const [share, setShare] = useState(0);
  const [isLoading, setLoading] = useState(true);
  return (
    <Modal
      aria-label={t('licences.title')}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <View style={styles.shade} {...(platformName() === 'ios' && swipe)}>
        <Picture
          source={{ uri }}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
          onProgress={({ loaded, total }) => setShare(total ? loaded / total : 0)}
          onLoadEnd={() => setLoading(false)}
        />
        {isLoading && <ProgressCircle share={share} />}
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
