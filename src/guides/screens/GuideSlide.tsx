/*
 * Plays one guide as a row of pages, each with a picture of the app, a pulsing spot to tap and a
 * card of text. The store's `guideType` picks the steps, and the measured height of the layout
 * gives the frame in which picture and spot are placed. A tap on the spot asks the pager for the
 * next page or, on the last one, finishes the guide. The pager reports the page it shows through
 * `onPage`, and that sets `current`. Both ways out replace this screen with the list it belongs
 * to.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BASE_URL } from '../../api/config';
import { DarkStatusBar } from '../../components/CustomSafeAreaView';
import { useOverlay } from '../../components/OverlayProvider';
import { Pager, type PagerHandle } from '../../components/Pager';
import { useBackKey } from '../../components/useBackKey';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import type { MainParams } from '../../resources/navigation';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { frameOf, placeIn, type Size } from '../player/frame';
import { guideKeyOf, guideSteps } from '../player/guideSteps';
import { PulseAnimation } from '../player/PulseAnimation';
import { StepCard } from '../player/StepCard';
import { setPassedGuide } from '../setters';

/** Past the caches: a picture that was taken anew has the same address. */
const freshly = { headers: { 'Cache-Control': 'no-cache' } };

/**
 * `onEnd` gets true when the picture has loaded and false when it has failed, so a missing picture
 * is reported as well.
 */
type PictureProps = { uri: string; frame: Size; onEnd: (isThere: boolean) => void };

/** A little larger than its frame on all sides. */
const StepPicture = ({ uri, frame: { height, width }, onEnd }: PictureProps) => (
  <Picture
    source={{ uri, ...freshly }}
    cachePolicy="none"
    contentFit="fill"
    style={{
      position: 'absolute',
      top: -0.05 * height,
      left: -0.05 * width,
      height: 1.1 * height,
      width: 1.1 * width,
    }}
    onLoad={() => onEnd(true)}
    onError={() => onEnd(false)}
  />
);

/** Covers the app until the first picture is there, or none will come. */
const useBusyUntil = (isReady: boolean) => {
  // The effect lists `cover` and `uncover` as dependencies, so it would run again whenever either
  // of them changed its identity.
  const { showOverlay, hideOverlay } = useOverlay();
  const cover = useFn(() => showOverlay());
  const uncover = useFn(hideOverlay);
  useEffect(() => {
    // Once ready, the effect neither covers nor leaves a cleanup behind.
    if (isReady) return;
    cover();
    // As the cleanup, this runs when `isReady` turns true and also when the screen goes away
    // before that, so the cover can't outlive the screen.
    return uncover;
  }, [isReady, cover, uncover]);
};

/** The ways out, each taken once: the second of two quick taps finds the guide closed. */
const useExit = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { guideType, firstEnterGuide } = useAppSelector(state => state.guideReducer);
  // Replacing instead of pushing takes the slides off the stack, so that going back from the list
  // doesn't reopen them.
  const leave = (params?: MainParams['Guide']) =>
    navigation.dispatch(StackActions.replace(firstEnterGuide ? 'PassedGuide' : 'Guide', params));
  return {
    close: () => {
      // After the first `leave` this screen has lost the focus, and a further call ends here
      // without replacing the list as well.
      if (navigation.isFocused()) leave();
    },
    finish: () => {
      if (!navigation.isFocused()) return;
      // Finished guides are collected during the first run only. This comes before `leave`, so the
      // list that opens finds the guide already in the store.
      if (firstEnterGuide) dispatch(setPassedGuide(guideType));
      // `close` passes no params, so only this way tells the next screen that a guide was
      // finished, and which one.
      leave({ isGuideFinish: true, guideType });
    },
  };
};

/** Leads a finger over pictures of the app, step by step. */
const GuideSlide = () => {
  const { t, texts } = useTranslation();
  const guideType = useAppSelector(state => state.guideReducer.guideType);
  // Two lists with the step as their common index. The length of `text` decides how many pages
  // there are.
  const { pulse, text } = guideSteps(guideType, texts);
  // A provisional height until `onLayout` reports the real one; every later layout change measures
  // the frame anew.
  const [frame, setFrame] = useState(() => frameOf(100));
  // One state for the pictures of all pages. The first result ends 'awaited'. A picture that loads
  // turns 'missing' into 'there', and a later failure can't undo 'there'.
  const [pictures, setPictures] = useState<'awaited' | 'missing' | 'there'>('awaited');
  const [current, setCurrent] = useState(0);
  const pager = useRef<PagerHandle>(null);
  const { close, finish } = useExit();
  // 'missing' lifts the cover too; otherwise a phone without a connection would stay covered.
  useBusyUntil(pictures !== 'awaited');
  useBackKey(close);

  // Counts from 0: with five texts, a tap at `current` 3 scrolls to page 4, and a tap there
  // finishes. `current` isn't set here but follows from `onPage`, which also covers swiping.
  const press = () => {
    if (current === text.length - 1) finish();
    else pager.current?.scrollTo(current + 1);
  };

  // The pictures are numbered from 1, so step 0 fetches `1.png`. The spot is drawn on the current
  // page alone, and only when `placeIn` has given a place and some picture has loaded.
  const renderStep = (step: number) => {
    const place = placeIn(frame, pulse[step]);
    return (
      <View style={styles.slide}>
        <View style={frame}>
          <StepPicture
            uri={`${BASE_URL}assets/guides/${guideKeyOf(guideType)}/${step + 1}.png?g=1`}
            frame={frame}
            onEnd={isThere =>
              setPictures(now => (isThere || now === 'there' ? 'there' : 'missing'))
            }
          />
          {place && step === current && pictures === 'there' && (
            <PulseAnimation {...place} onPress={press} />
          )}
        </View>
        <StepCard {...text[step]} />
      </View>
    );
  };

  // The close button comes after the pager in the same view, so it lies on top of the slides.
  return (
    <SafeAreaView style={styles.screen}>
      <DarkStatusBar />
      <View
        style={{ flex: 1 }}
        onLayout={({ nativeEvent }) => setFrame(frameOf(nativeEvent.layout.height))}
      >
        <Pager
          style={{ flex: 1 }}
          innerRef={pager}
          pages={text.map((_, step) => step)}
          renderPage={renderStep}
          onPage={setCurrent}
          dotsStyle={styles.dots}
          testID="guide-slides"
        />
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('button.close')}
          style={styles.close}
          onPress={close}
        >
          <images.Cross width={22} height={22} color={colors.white} />
        </TouchableOpacity>
      </View>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors['light-grey2'] },
  // The padding above belongs to the slide, as its picture reaches into it.
  slide: { flexGrow: 1, alignItems: 'center', gap: 12, paddingTop: 90 },
  dots: { height: 30 },
  close: {
    position: 'absolute',
    top: 20,
    left: 20,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});

export default GuideSlide;
