import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../components/AppStateProvider';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { refreshMap } from './actions';
import { ControlButton } from './ControlButton';

/** Milliseconds; a short loss is nothing to worry about. */
const LOST_AFTER = 7000;

/** Says that what happens on the map comes late. */
const LostConnection = () => {
  const { t } = useTranslation();
  const isConnected = useAppSelector(state => state.settingsReducer.socketsConnected);
  const [isLost, setIsLost] = useState(false);
  useEffect(() => {
    if (isConnected) return;
    const timer = setTimeout(() => setIsLost(true), LOST_AFTER);
    return () => {
      clearTimeout(timer);
      setIsLost(false);
    };
  }, [isConnected]);
  return isLost ? (
    <View accessibilityLabel={t('noConnection')} role="img" style={styles.sign}>
      <MaterialCommunityIcons name="connection" size={16} color={colors.red} style={styles.plug} />
    </View>
  ) : null;
};

/** Milliseconds. Trackers and phones need a moment to answer, and asking again helps nobody. */
const REST = 3000;

type Props = {
  /** Finds the phone and centres the map on it. */
  requestLocation: () => void;
};

export const RefreshButton = ({ requestLocation }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const appState = useAppState();
  const isListOpen = useAppSelector(state => state.notificationReducer.isNotificationVisible);
  const [isRefreshing, whileRefreshing] = useBusy();
  const [isResting, setIsResting] = useState(false);
  useEffect(() => {
    if (!isResting) return;
    const timer = setTimeout(() => setIsResting(false), REST);
    return () => clearTimeout(timer);
  }, [isResting]);

  const refresh = async () => {
    await whileRefreshing(dispatch(refreshMap(appState)));
    requestLocation();
    setIsResting(true);
  };

  return (
    <ControlButton
      label={t('button.refresh')}
      icon="refresh"
      isLit={isListOpen}
      isBusy={isRefreshing || isResting}
      onPress={refresh}
    >
      <LostConnection />
    </ControlButton>
  );
};

const styles = StyleSheet.create({
  // On a ground of its own: red on brown is lost in the sun.
  sign: {
    position: 'absolute',
    bottom: -4,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  plug: { transform: [{ rotate: '45deg' }] },
});
