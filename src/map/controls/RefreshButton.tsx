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

/** A shorter loss of the connection is not worth a sign. */
const LOST_AFTER_MS = 7000;

/** A sign that the live connection is lost, so that the map is behind. */
const LostConnection = () => {
  const { t } = useTranslation();
  const isConnected = useAppSelector(state => state.settingsReducer.socketsConnected);
  const [isLost, setIsLost] = useState(false);
  useEffect(() => {
    if (isConnected) return;
    const timer = setTimeout(() => setIsLost(true), LOST_AFTER_MS);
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

/** The button pauses after a refresh: trackers and phones need a moment to answer. */
const PAUSE_MS = 3000;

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
  const [isPausing, setIsPausing] = useState(false);
  useEffect(() => {
    if (!isPausing) return;
    const timer = setTimeout(() => setIsPausing(false), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPausing]);

  const refresh = async () => {
    await whileRefreshing(dispatch(refreshMap(appState ?? undefined)));
    requestLocation();
    setIsPausing(true);
  };

  return (
    <ControlButton
      label={t('button.refresh')}
      icon="refresh"
      isLit={isListOpen}
      isBusy={isRefreshing || isPausing}
      onPress={refresh}
    >
      <LostConnection />
    </ControlButton>
  );
};

const styles = StyleSheet.create({
  // White behind the sign, because red on the brown button can't be seen in the sun.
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
