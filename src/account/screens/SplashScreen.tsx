import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import {
  setCreatingStatusTagAction,
  setNewTagSheetVisible,
  setTagSheetVisible,
} from '../../annotations/setters';
import { setNotificationVisible } from '../../notifications/setters';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { useConstant } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { setTeamPanelVisible } from '../../teams/setters';
import {
  setHistoryPanelStatus,
  setHunterInfoVisible,
  setShowDogsExtendedModal,
} from '../../tracking/setters';
import { startUp } from '../startUp';

/** The stored state may still hold panels that were open when the app ended. */
const panelSwitches = [
  setHistoryPanelStatus,
  setNotificationVisible,
  setHunterInfoVisible,
  setTagSheetVisible,
  setTeamPanelVisible,
  setNewTagSheetVisible,
  setCreatingStatusTagAction,
  setShowDogsExtendedModal,
];

const useTurning = () => {
  const turn = useConstant(() => new Animated.Value(0));
  useEffect(() => {
    const once = Animated.timing(turn, {
      toValue: 1,
      duration: 850,
      easing: Easing.in(Easing.sin),
      useNativeDriver: true,
    });
    const endless = Animated.loop(once);
    endless.start();
    return () => endless.stop();
  }, [turn]);
  return turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
};

const SplashScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const rotate = useTurning();

  useEffect(() => {
    screen.colourNavigationBar(colors.yelow);
    for (const show of panelSwitches) dispatch(show(false));
    return dispatch(startUp(target => navigation.dispatch(StackActions.replace(target))));
  }, [dispatch, navigation]);

  return (
    <View style={styles.ground} testID="splash">
      <Animated.View style={{ transform: [{ rotate }] }}>
        <images.SplashLoader width={96} height={96} color={colors.white} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  ground: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});

export default SplashScreen;
