/*
 * Shows icons on an endless ring, of which the one in the centre can be chosen. Swipes, arrow keys
 * and screen reader actions all end in `moveBy`, which animates `position` for the `SlidingIcon`s
 * and counts `shown` for React. Nothing is reported while the ring turns: `onPress` gets a name
 * only when the select button is pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { onKeys } from '../onKeys';
import { useGallery } from '../photos/useGallery';
import { RoundButton } from '../RoundButton';
import { accountIcons, type Icon } from './icons';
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
  const openGallery = useGallery();
  // Counts steps without limit in both directions, so the ring never has to run back from its end
  // to its start. Only `place` brings it into the range of the list.
  const [shown, setShown] = useState(0);
  const position = useSharedValue(0);

  const moveBy = (steps: number) => {
    position.set(withTiming(shown + steps, { duration: 200 }));
    setShown(shown + steps);
  };

  // While the finger moves, `position` follows it without a React render: 65 to the left is half
  // an icon forward. On release the ring goes one step at most, however long the swipe was.
  const swipe = Gesture.Pan()
    .activeOffsetX([-8, 8])
    .onUpdate(({ translationX }) => {
      position.set(shown - translationX / ICON_SIZE);
    })
    .onEnd(({ translationX }) => {
      const steps = Math.abs(translationX) < MIN_SWIPE ? 0 : -Math.sign(translationX);
      // Gesture callbacks run on the UI thread, but `moveBy` sets React state and must run on the
      // other one. It is also called with 0 steps, as that brings the icon back to the centre.
      scheduleOnRN(moveBy, steps);
    });

  // A short list goes round twice, so that both sides of the window are filled.
  const ring = icons.length < 5 ? [...icons, ...icons] : icons;
  // The remainder of a negative number is negative in JavaScript, hence the second turn: with 7
  // icons, `shown` -1 gives -1, then 6, the last icon. In a doubled ring of 3 icons, `shown` 4
  // gives 1, the same picture as the ring's place 4.
  const place = ((shown % icons.length) + icons.length) % icons.length;
  const current = icons[place];

  return (
    <View style={styles.block}>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View
          accessible
          tabIndex={0}
          accessibilityRole="adjustable"
          accessibilityLabel={t('chat.picture')}
          aria-valuemin={1}
          aria-valuemax={icons.length}
          aria-valuenow={place + 1}
          aria-valuetext={current.name}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent: { actionName } }) =>
            moveBy(actionName === 'increment' ? 1 : -1)
          }
          {...onKeys({ ArrowLeft: () => moveBy(-1), ArrowRight: () => moveBy(1) })}
          style={styles.ring}
        >
          {ring.map(({ name, image }, at) => (
            <SlidingIcon
              key={at < icons.length ? name : `${name}-again`}
              {...{ image, inset, position }}
              place={at}
              count={ring.length}
            />
          ))}
        </View>
      </GestureDetector>
      <View style={styles.buttons}>
        <RoundButton label={t('camera')} size={30} onPress={openGallery}>
          <images.CameraSmall width={17} height={17} />
        </RoundButton>
        <RoundButton label={t('button.select')} size={30} onPress={() => onPress(current.name)}>
          <images.Check width={18} height={18} />
        </RoundButton>
      </View>
    </View>
  );
};

export const AccountPhotoSlider = ({ onPress }: Pick<Props, 'onPress'>) => (
  <IconSlider icons={accountIcons} onPress={onPress} />
);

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
});
