/*
 * Draws one icon of the ring and moves it with the shared `position`. The style is worked out on
 * the UI thread from the icon's distance to the centre, so sliding needs no React render. Size,
 * offset and visibility all follow from that one distance.
 */
import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { ShadowWrapper } from '../ShadowWrapper';
import { distanceOnRing } from './distanceOnRing';

export const ICON_SIZE = 130;

type Props = {
  image: number;
  inset?: number;
  /** The icon's place on a ring of `count` icons. The one at `position` stands in the centre. */
  place: number;
  count: number;
  position: SharedValue<number>;
};

export const SlidingIcon = ({ image, inset = 0, place, count, position }: Props) => {
  const moving = useAnimatedStyle(() => {
    // Signed, in icons: place 9 of 10 seen from position 0 is -1, so it stands 130 left of the
    // centre. An icon is invisible from distance 2 on. It changes sides at half of `count`, so a
    // ring needs more than 4 icons to hide that jump.
    const distance = distanceOnRing(place, position.get(), count);
    return {
      opacity: interpolate(Math.abs(distance), [1.5, 2], [1, 0], 'clamp'),
      transform: [
        { translateX: distance * ICON_SIZE },
        { scale: interpolate(Math.abs(distance), [0, 1], [0.9, 0.6], 'clamp') },
      ],
    };
  });
  return (
    <Animated.View style={[styles.place, moving]}>
      <ShadowWrapper
        distance={6}
        startColor="#f0f0f0"
        finalColor={colors['light-grey2']}
        offset={[0, 6]}
        viewStyle={[styles.circle, { padding: inset }]}
      >
        <Picture source={image} contentFit="contain" style={styles.picture} />
      </ShadowWrapper>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  // A browser would otherwise start to drag the picture itself.
  place: { position: 'absolute', width: ICON_SIZE, height: ICON_SIZE, pointerEvents: 'none' },
  circle: {
    height: ICON_SIZE,
    borderRadius: ICON_SIZE / 2,
    backgroundColor: colors['light-grey2'],
  },
  picture: { width: '100%', height: '100%' },
});
