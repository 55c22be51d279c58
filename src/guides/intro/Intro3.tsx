/*
 * Hands three slides to a pager: two with a picture and a text, and a last one with the buttons
 * for leaving. On mounting it records in the store that the introduction has been shown and sets
 * its next slide back to the first. The buttons reset the parent navigator, to PassedGuide or to
 * RootNavigator.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonStyleObject } from '../../components/Button';
import { CustomSafeAreaView, DarkStatusBar } from '../../components/CustomSafeAreaView';
import { Pager } from '../../components/Pager';
import { Text } from '../../components/Text';
import { buildSetting } from '../../platform/buildSetting';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setAlreadyShow, setIsFirstEnterGuide, setNextIntro } from '../setters';

const Choices = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const userName = useAppSelector(({ userReducer }) => userReducer.credentials.username);
  // The first test matters when nobody is signed in: a missing name compared with a missing
  // setting would be equal and hide the button for learning more.
  const isDemo = Boolean(userName) && userName === buildSetting('DEMO_ACCOUNT');
  // A reset, unlike a navigation, drops the introduction from the history, so going back does not
  // return to it. Without a parent navigator nothing happens.
  const leaveFor = (name: 'PassedGuide' | 'RootNavigator') =>
    navigation.getParent()?.reset({ index: 0, routes: [{ name }] });
  const start = () => {
    // Only this way out clears the flag for the first entry; leaving for PassedGuide keeps it as
    // it was.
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

  // Recorded on arrival, not on leaving: a user who stops at the first of these slides counts as
  // having seen the introduction.
  useEffect(() => {
    screen.colourNavigationBar(colors['light-grey2']);
    // Back to the slice's initial value, so the stored place no longer points at this last part.
    dispatch(setNextIntro('Intro1'));
    dispatch(setAlreadyShow(true));
  }, [dispatch]);

  return (
    <CustomSafeAreaView style={{ backgroundColor: colors['light-grey2'] }} paddingBottom={20}>
      <DarkStatusBar />
      <Pager
        style={{ flex: 1 }}
        pages={slides}
        names={slides.map(({ title }) => t(title))}
        testID="intro-slides"
        renderPage={({ title, picture, text }) => (
          <View style={styles.slide}>
            <View style={styles.circle}>{picture}</View>
            <Text accessibilityRole="header" style={styles.title}>
              {t(title)}
            </Text>
            {text ? (
              <View style={styles.card}>
                <Text style={styles.text}>{t(text)}</Text>
              </View>
            ) : (
              <Choices />
            )}
          </View>
        )}
      />
    </CustomSafeAreaView>
  );
};

export default Intro3;

/**
 * Half of this as the radius makes the square round: 190 wide, with corners of 95. The picture
 * inside takes 0.7 of it, 133.
 */
const CIRCLE = 190;
const WIDEST = 480;

/**
 * Has to stand above `slides`, whose elements read these styles while the module loads.
 */
const styles = StyleSheet.create({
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
});

/**
 * Leaving out `text` has a meaning: the slide then shows the buttons for leaving where the others
 * show a card.
 */
type Slide = { title: TextKey; picture: ReactNode; text?: TextKey };

const slides: Slide[] = [
  {
    title: 'intro.3.slide1.label',
    picture: <Picture source={pictures.IntroFootpring} style={styles.picture} />,
    text: 'intro.3.slide1.description',
  },
  {
    title: 'intro.3.slide2.label',
    picture: <Picture source={pictures.IntroIntro2} style={styles.picture} />,
    text: 'intro.3.slide2.description',
  },
  {
    title: 'intro.3.slide3.label',
    picture: (
      <View style={styles.ring}>
        <MaterialCommunityIcons name="check" size={80} color={colors.green2} />
      </View>
    ),
  },
];
