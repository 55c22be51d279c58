/*
 * Shows the guide list during the first run and leads from there to the map. While
 * `firstEnterGuide` is set, the list gets the guides passed so far and a button offers the start.
 * The back key leads to the same start, but asks first. Starting ends the first run in the store
 * and then rebuilds the navigation from its root.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../components/Button';
import { ClosingShade } from '../../components/ClosingShade';
import { ask } from '../../components/ConfirmationModalNew';
import { DarkStatusBar } from '../../components/CustomSafeAreaView';
import { column } from '../../components/column';
import { useBackKey } from '../../components/useBackKey';
import { platformName } from '../../platform/platformName';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { FinishedGuide } from '../components/FinishedGuide';
import { GuideList } from '../components/GuideList';
import { clearPassedGuide, setGuideShow, setIsFirstEnterGuide } from '../setters';

/** What lies behind Android's navigation bar, whose marks are light here. */
const NavigationBarGround = () => {
  // The hook has to stay above the early return, as React needs the same hooks in each render.
  const { bottom } = useSafeAreaInsets();
  if (platformName() === 'ios') return null;
  return <View style={[styles.navigationBar, { height: bottom }]} />;
};

/** The guides that a new user has not gone through yet, and his way to the map. */
const PassedGuide = () => {
  const { t } = useTranslation();
  const { reset } = useNavigation();
  const dispatch = useAppDispatch();
  // GuideSlide adds to `passedGuides` while `firstEnterGuide` is true, and both change together in
  // `start`.
  const { firstEnterGuide, passedGuides } = useAppSelector(state => state.guideReducer);
  useEffect(() => screen.colourNavigationBar(colors.brown), []);

  // The store is updated before the navigation, so the app's root opens with the first run already
  // over. `reset` leaves a single route on the stack, and the back key can't return to this screen
  // from there.
  const start = () => {
    dispatch(setIsFirstEnterGuide(false));
    dispatch(clearPassedGuide());
    reset({ index: 0, routes: [{ name: 'RootNavigator' }] });
  };
  // The answer is awaited, and a refusal leaves store and navigation as they are.
  useBackKey(async () => {
    const isSure = await ask({
      label: t('guides.learnFinish.title'),
      messages: [{ message: t('guides.learnFinish.message') }],
      confirmText: t('button.yes'),
      cancelText: t('button.no'),
    });
    if (!isSure) return;
    // Only this way out clears `guideShow`; the button leaves it as it is.
    dispatch(setGuideShow(false));
    start();
  });

  // Once the first run is over, the list gets an empty `passed` and the button is gone.
  return (
    <SafeAreaView style={styles.screen}>
      <DarkStatusBar />
      <ScrollView contentContainerStyle={styles.list}>
        <FinishedGuide isRaised />
        <GuideList passed={firstEnterGuide ? passedGuides : []} />
        {firstEnterGuide && (
          <Button style={styles.button} onPress={start}>
            {t('button.letsGo')}
          </Button>
        )}
      </ScrollView>
      <NavigationBarGround />
      <ClosingShade />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors['light-grey2'] },
  list: { ...column, flexGrow: 1, gap: 8, padding: 13, paddingTop: 50, paddingBottom: 30 },
  button: { marginTop: 12 },
  navigationBar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.brown,
  },
});

export default PassedGuide;
