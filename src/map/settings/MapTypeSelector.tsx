/*
 * Offers the map types as a row of pictures that scrolls sideways, with the chosen one marked. The
 * offer comes from the user's country and from the maps that cover the phone's position; the
 * latter arrive asynchronously, so the row can change after the first render. A press on a map
 * dispatches `chooseMapType`, and the mark follows the type in the store. The last item folds or
 * unfolds the row, a state that lives only in this component.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import {
  Pressable,
  type PressableProps,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { FittedText } from '../../components/FittedText';
import { Flag } from '../../components/Flag';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { keepIdentity } from '../../store/keepIdentity';
import type { MapType } from '../records';
import { rawCurrentPosition$ } from '../selectors';
import { chooseMapType, lookOf, offeredTypes } from './mapTypes';

/** The number of maps on offer until the user unfolds the list. */
const FOLDED_COUNT = 2;

/** Points. */
const ITEM_WIDTH = 110;
const PICTURE = 78;
const FADE = 20;

/** The maps of the country that the phone is in. */
const useCoveringMaps = () => {
  // Without a known position both coordinates are undefined and are handed on to `mapsCovering`
  // like that.
  const { latitude, longitude } = useAppSelector(rawCurrentPosition$) ?? {};
  const [maps, setMaps] = useState<MapType[]>([]);
  // The outlines are imported only when this first runs, and later runs reuse the loaded module.
  // The effect depends on the two numbers and not on the position object, so a new fix at the same
  // place doesn't repeat the search. The updater form compares with the list held at that moment,
  // not with the one from when the import began.
  useEffect(() => {
    // In a browser without a signal the outlines may not load; the next fix tries again.
    import('../nationalMaps/countriesBounds').then(
      ({ mapsCovering }) =>
        setMaps(before => keepIdentity(before, mapsCovering({ latitude, longitude }))),
      () => undefined,
    );
  }, [latitude, longitude]);
  return maps;
};

type ItemProps = PropsWithChildren<PressableProps & { label: string; isChosen?: boolean }>;

/**
 * The caller's props are spread after the role and the checked state, which lets the folding item
 * turn itself from a radio into a button. `style` comes after the spread, so a caller can't
 * replace it.
 */
const Item = ({ label, isChosen, children, ...press }: ItemProps) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={label}
    aria-checked={isChosen}
    {...press}
    style={styles.item}
  >
    <View style={[styles.frame, isChosen && styles.chosenFrame]}>{children}</View>
    <View style={styles.name}>
      <FittedText lines={1} style={[styles.label, isChosen && styles.chosenLabel]}>
        {label}
      </FittedText>
    </View>
  </Pressable>
);

/**
 * The gradient runs from left to right on both sides and only the colours swap, so that the opaque
 * end lies at the outer edge. The clear end is a transparent grey, since blending towards
 * transparent black could darken the middle.
 */
const Fade = ({ side }: { side: 'left' | 'right' }) => {
  const ends = [colors['light-grey'], 'rgba(240,240,240,0)'] as const;
  return (
    <LinearGradient
      colors={side === 'left' ? [ends[0], ends[1]] : [ends[1], ends[0]]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.fade, { [side]: 0 }]}
    />
  );
};

/** The maps that the user can choose from. */
export const MapTypeSelector = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(state => state.mapReducer.mapType);
  const country = useAppSelector(state => state.userReducer.data.country);
  // `useCoveringMaps` is a hook although it stands among the arguments, so this call must not move
  // behind a condition.
  const types = offeredTypes(country, useCoveringMaps());
  const [isExpanded, setExpanded] = useState(false);
  // The timer in `toggle` may fire after the selector has gone; the ref is then null and the
  // scroll is skipped.
  const list = useRef<ScrollViewInstance>(null);

  const toggle = () => {
    setExpanded(!isExpanded);
    // `isExpanded` is still the value before the press. Folding goes back to the start, while
    // unfolding brings the chosen map near the left edge: index 4 gives 4 × 110 = 440 points. A
    // chosen type that isn't on offer has index -1, which `Math.max` turns into 0.
    const place = isExpanded ? 0 : Math.max(0, types.indexOf(chosen));
    // Scrolls after the next render, when the list has its new length.
    setTimeout(() => list.current?.scrollTo({ x: ITEM_WIDTH * place, animated: true }));
  };

  // An undefined end makes `slice` return the whole list. Folded, the row holds the first two
  // types whatever is chosen, so the marked one may be out of sight until the user unfolds it.
  return (
    <View>
      <ScrollView
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.list}
      >
        {types.slice(0, isExpanded ? undefined : FOLDED_COUNT).map(type => {
          // Renamed to `flag` because `country` already means the user's own country here. A type
          // without one is drawn without a flag.
          const { picture, label, country: flag } = lookOf[type];
          return (
            <Item
              key={type}
              label={t(label)}
              isChosen={type === chosen}
              onPress={() => dispatch(chooseMapType(type))}
            >
              <Picture source={picture} style={styles.picture} />
              {flag && (
                <View style={styles.flag}>
                  <Flag code={flag} size={24} />
                </View>
              )}
            </Item>
          );
        })}
        <Item
          label={t(isExpanded ? 'mapType.collapse' : 'mapType.expand')}
          accessibilityRole="button"
          aria-expanded={isExpanded}
          onPress={toggle}
        >
          <View style={[styles.turn, isExpanded && styles.turned]}>
            <images.MapExpand width={36} height={36} />
          </View>
        </Item>
      </ScrollView>
      <Fade side="left" />
      <Fade side="right" />
    </View>
  );
};

/**
 * `toggle` counts on items of exactly `ITEM_WIDTH` with nothing between them, so a gap added to
 * `list` would have to enter its sum as well. The frame has a transparent border when not chosen,
 * so that the picture doesn't shift when the colour appears. The fades let touches through to the
 * items below them.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 10, paddingVertical: 6 },
  item: { width: ITEM_WIDTH, alignItems: 'center', gap: 4 },
  frame: { borderRadius: 15, borderWidth: 3, borderColor: colors.transparent },
  chosenFrame: { borderColor: colors.yelow },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 12 },
  flag: { position: 'absolute', top: -6, right: -6 },
  turn: {
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.white,
    transform: [{ rotate: '-90deg' }],
  },
  turned: { transform: [{ rotate: '90deg' }] },
  name: { width: '100%', height: 20, paddingHorizontal: 3, justifyContent: 'center' },
  label: { fontSize: 15, color: colors.brown },
  chosenLabel: { fontFamily: 'Roboto-Bold', color: colors.yelow },
  fade: { position: 'absolute', top: 0, bottom: 0, width: FADE, pointerEvents: 'none' },
});
