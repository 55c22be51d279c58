/*
 * Lays the pages in a horizontal list, each as wide as the pager, and derives the open page from
 * the scroll offset. Mouse drags, presses on dots and the owner's handle all go through
 * `scrollTo`, while a finger moves the list itself. Either way the offset comes back through
 * `follow`, which alone changes `current` and tells the owner. Offsets and indexes are converted
 * by `width`, so both directions must use the same one.
 */
import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { colors } from '../resources/colors';
import { isMouseSideways, useSwipe } from './useSwipe';

export type PagerHandle = { scrollTo: (index: number) => void };

type DotsProps = {
  /**
   * Names of the pages. Without them the dots can't be pressed and only tell which page is open.
   */
  names?: string[];
  dotsStyle?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  /**
   * Laid over `dotStyle`, for the dot of the open page.
   */
  currentDotStyle?: StyleProp<ViewStyle>;
};

type Props<Page> = DotsProps & {
  pages: Page[];
  renderPage: (page: Page) => ReactElement;
  /** Index of the first page to show. */
  first?: number;
  /**
   * Called when the open page changes, not for the page shown at the start.
   */
  onPage?: (index: number) => void;
  innerRef?: Ref<PagerHandle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

type RowProps = DotsProps & { count: number; current: number; onPress: (index: number) => void };

const Dots = ({
  count,
  current,
  onPress,
  names,
  dotsStyle,
  dotStyle,
  currentDotStyle,
}: RowProps) => {
  const dots = Array.from({ length: count }, (_, index) => index);
  // Later styles win: the caller's `dotStyle` goes over the default dot, and the two styles of the
  // open page go over both.
  const draw = (index: number) => (
    <View
      key={index}
      style={[styles.dot, dotStyle, index === current && [styles.current, currentDotStyle]]}
    />
  );
  // Names are matched to pages by index, so they must come in the order of the pages. With them
  // each small dot sits inside a larger tab that takes the press.
  return (
    <View accessibilityRole={names && 'tablist'} style={[styles.dots, dotsStyle]}>
      {names
        ? dots.map(index => (
            <Pressable
              key={index}
              accessibilityRole="tab"
              accessibilityLabel={names[index]}
              aria-selected={index === current}
              style={styles.press}
              onPress={() => onPress(index)}
            >
              {draw(index)}
            </Pressable>
          ))
        : dots.map(draw)}
    </View>
  );
};

/** Makes each page as high as the highest one. */
const Cell = ({ style, ...cell }: ViewProps) => <View {...cell} style={[style, { flexGrow: 1 }]} />;

/** Pages side by side, to leaf through with a finger, a mouse or the dots below. */
export const Pager = <Page,>({
  pages,
  renderPage,
  first = 0,
  onPage,
  innerRef,
  style,
  testID,
  ...dots
}: Props<Page>) => {
  const list = useRef<FlatList<Page>>(null);
  // The window's width is a first guess, used until `measure` reports the pager's own. Later
  // changes of the window count only through a new layout.
  const [width, setWidth] = useState(useWindowDimensions().width);
  // Taken once, like `current`: a later change of `first` moves nothing. `getItemLayout` lets the
  // list open at this page without measuring the ones before it.
  const [start] = useState(first);
  const [current, setCurrent] = useState(first);
  // At a width of 360, index 2 leads to offset 720. It leaves `current` alone, as the scroll
  // events that follow update it.
  const scrollTo = (index: number) => list.current?.scrollToOffset({ offset: index * width });
  // Has no dependency list, so the handle is renewed at each drawing and its `scrollTo` works with
  // the current width.
  useImperativeHandle(innerRef, () => ({ scrollTo }));
  // A negative `dx` leads to the next page: from page 1 it gives 1 - (-1) = 2, and a positive one
  // gives 0.
  const drag = useSwipe(({ dx }) => scrollTo(current - Math.sign(dx)), isMouseSideways);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // The pager has no width while another screen hides it. Without a width the pages would scroll
    // back to the first one.
    if (nativeEvent.layout.width > 0) setWidth(nativeEvent.layout.width);
  };
  const follow = (offset: number) => {
    // The page changes halfway: at a width of 360, offset 170 rounds to 0 and offset 190 to 1.
    const index = Math.round(offset / width);
    // Many scroll events fall on the same page. Without this stop the owner would be told at each
    // of them.
    if (index === current) return;
    setCurrent(index);
    onPage?.(index);
  };

  return (
    <View style={style} onLayout={measure}>
      <View style={styles.strip} {...drag}>
        <FlatList
          ref={list}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          data={pages}
          keyExtractor={(_, index) => String(index)}
          initialScrollIndex={start}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
          renderItem={({ item }) => <View style={{ width }}>{renderPage(item)}</View>}
          CellRendererComponent={Cell}
          testID={testID}
        />
      </View>
      {pages.length > 1 && (
        <Dots {...dots} count={pages.length} current={current} onPress={scrollTo} />
      )}
    </View>
  );
};

/**
 * `strip` turns off the selection of text, which a mouse drag would otherwise start in a browser.
 */
const styles = StyleSheet.create({
  strip: { flexShrink: 1, flexGrow: 1, userSelect: 'none' },
  dots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
  },
  press: { width: 40, height: 48, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  dot: {
    width: 10,
    height: 10,
    marginHorizontal: 4,
    borderRadius: 5,
    backgroundColor: colors.lightGrey3,
  },
  current: { backgroundColor: colors.yelow },
});
