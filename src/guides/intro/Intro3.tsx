import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
} from 'react-native';
import { Button, buttonStyleObject } from '../../components/Button';
import { CustomSafeAreaView, DarkStatusBar } from '../../components/CustomSafeAreaView';
import { Text } from '../../components/Text';
import { buildSetting } from '../../platform/buildSetting';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setAlreadyShow, setIsFirstEnterGuide, setNextIntro } from '../setters';

const COUNTS_FROM = 60;

/** Lets a mouse drag the slides. Phones, where fingers scroll them, send none of these events. */
const useMouseDrag = (onDrag: (way: number) => void) => {
  const from = useRef(0);
  return {
    onMouseDown: ({ pageX }: MouseEvent) => {
      from.current = pageX;
    },
    onMouseUp: ({ pageX }: MouseEvent) => {
      const way = pageX - from.current;
      if (Math.abs(way) > COUNTS_FROM) onDrag(way);
    },
  } as ViewProps;
};

const titles = ['intro.3.slide1.label', 'intro.3.slide2.label', 'intro.3.slide3.label'] as const;

type SlideProps = { picture: ReactNode; title: string; children: ReactNode };

const Slide = ({ picture, title, children }: SlideProps) => {
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.slide, { width }]}>
      <View style={styles.circle}>{picture}</View>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
};

const Description = ({ children }: { children: string }) => (
  <View style={styles.card}>
    <Text style={styles.text}>{children}</Text>
  </View>
);

type DotsProps = { current: number; onPress: (slide: number) => void };

const Dots = ({ current, onPress }: DotsProps) => {
  const { t } = useTranslation();
  return (
    <View accessibilityRole="tablist" style={styles.dots}>
      {titles.map((title, index) => (
        <Pressable
          key={title}
          accessibilityRole="tab"
          accessibilityLabel={t(title)}
          aria-selected={index === current}
          style={styles.press}
          onPress={() => onPress(index)}
        >
          <View style={[styles.dot, index === current && { backgroundColor: colors.yelow }]} />
        </Pressable>
      ))}
    </View>
  );
};

const Choices = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const userName = useAppSelector(({ userReducer }) => userReducer.credentials.username);
  const isDemo = Boolean(userName) && userName === buildSetting('DEMO_ACCOUNT');
  const leaveFor = (name: 'PassedGuide' | 'RootNavigator') =>
    navigation.getParent()?.reset({ index: 0, routes: [{ name }] });
  const start = () => {
    dispatch(setIsFirstEnterGuide(false));
    leaveFor('RootNavigator');
  };
  return (
    <View style={styles.choices}>
      {!isDemo && (
        <Button buttonStyle={buttonStyleObject.bordered} onPress={() => leaveFor('PassedGuide')}>
          {t('button.learnMore')}
        </Button>
      )}
      <Button onPress={start}>{t('button.letsGo')}</Button>
    </View>
  );
};

/** The last part of the introduction: what the app does, and the way in. */
const Intro3 = () => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const strip = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const show = (slide: number) => strip.current?.scrollTo({ x: slide * width });
  const drag = useMouseDrag(way => show(current - Math.sign(way)));

  useEffect(() => {
    screen.colourNavigationBar(colors['light-grey2']);
    dispatch(setNextIntro('Intro1'));
    dispatch(setAlreadyShow(true));
  }, [dispatch]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setCurrent(Math.round(nativeEvent.contentOffset.x / width));

  return (
    <CustomSafeAreaView style={{ backgroundColor: colors['light-grey2'] }} paddingBottom={20}>
      <DarkStatusBar />
      <View style={styles.strip} {...drag}>
        <ScrollView
          ref={strip}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          onScroll={follow}
          testID="intro-slides"
        >
          <Slide
            picture={<Picture source={pictures.IntroFootpring} style={styles.picture} />}
            title={t(titles[0])}
          >
            <Description>{t('intro.3.slide1.description')}</Description>
          </Slide>
          <Slide
            picture={<Picture source={pictures.IntroIntro2} style={styles.picture} />}
            title={t(titles[1])}
          >
            <Description>{t('intro.3.slide2.description')}</Description>
          </Slide>
          <Slide
            picture={
              <View style={styles.ring}>
                <MaterialCommunityIcons name="check" size={80} color={colors.green2} />
              </View>
            }
            title={t(titles[2])}
          >
            <Choices />
          </Slide>
        </ScrollView>
      </View>
      <Dots current={current} onPress={show} />
    </CustomSafeAreaView>
  );
};

export default Intro3;

const CIRCLE = 220;
const WIDEST = 480;

const styles = StyleSheet.create({
  strip: { flex: 1, userSelect: 'none' },
  slide: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 28 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    backgroundColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { width: CIRCLE * 0.7, height: CIRCLE * 0.7 },
  ring: { borderWidth: 6, borderColor: colors.green2, borderRadius: 70, padding: 20 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 26, textAlign: 'center', color: colors.yelow },
  card: {
    backgroundColor: colors.white,
    borderRadius: 16,
    padding: 20,
    width: '100%',
    maxWidth: WIDEST,
  },
  text: { fontSize: 17, lineHeight: 25, textAlign: 'center', color: colors.brown },
  choices: { width: '100%', maxWidth: WIDEST, gap: 12 },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  press: { width: 40, height: 48, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.lightGrey3 },
});
