import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import type { MainParams } from '../../resources/navigation';
import type { Icon } from './icons';
import { ICON_SIZE, SlidingIcon } from './SlidingIcon';

type Props = {
  icons: Icon[];
  /** Free space around the picture inside its circle. */
  inset?: number;
  onPress: (name: string) => void;
};

/** A swipe shorter than this springs back. */
const MIN_SWIPE = 20;

export const IconSlider = ({ icons, inset, onPress }: Props) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<{
    navigate: (name: 'GalleryCropper', params: MainParams['GalleryCropper']) => void;
  }>();
  const { name: linkScreen } = useRoute();
  const [shown, setShown] = useState(0);
  const position = useSharedValue(0);

  const swipe = Gesture.Pan()
    .activeOffsetX([-8, 8])
    .onUpdate(({ translationX }) => {
      position.set(shown - translationX / ICON_SIZE);
    })
    .onEnd(({ translationX }) => {
      const steps = Math.abs(translationX) < MIN_SWIPE ? 0 : -Math.sign(translationX);
      position.set(withTiming(shown + steps, { duration: 200 }));
      scheduleOnRN(setShown, shown + steps);
    });

  // A short list goes round twice, so that both sides of the window are filled.
  const ring = icons.length < 5 ? [...icons, ...icons] : icons;
  const current = icons[((shown % icons.length) + icons.length) % icons.length];

  return (
    <View style={styles.block}>
      <GestureDetector gesture={swipe}>
        <View style={styles.ring} testID="icon-slider" accessibilityLabel={current.name}>
          {ring.map(({ name, image }, place) => (
            <SlidingIcon
              key={place < icons.length ? name : `${name}-again`}
              {...{ image, inset, place, position }}
              count={ring.length}
            />
          ))}
        </View>
      </GestureDetector>
      <View style={styles.buttons}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('camera')}
          hitSlop={10}
          style={styles.button}
          onPress={() => navigate('GalleryCropper', { linkScreen })}
        >
          <images.CameraSmall width={17} height={17} />
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('button.select')}
          hitSlop={10}
          style={styles.button}
          onPress={() => onPress(current.name)}
        >
          <images.Check width={18} height={18} />
        </TouchableOpacity>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: {
    height: 155,
    marginBottom: -25,
    zIndex: 1,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  ring: { width: '100%', height: ICON_SIZE, overflow: 'hidden', alignItems: 'center' },
  buttons: {
    position: 'absolute',
    top: ICON_SIZE - 20,
    width: ICON_SIZE,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  button: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
