import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setUserGsmSignal } from '../account/setters';
import { useAppState } from '../components/AppStateProvider';
import { Text } from '../components/Text';
import { onMobileSignal } from '../platform/mobileSignal';
import { isReachable, onReachability } from '../platform/reachability';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { INTERVALS, useInterval } from '../resources/intervals';
import { setNetworkConnection } from '../settings/setters';
import { useAppDispatch } from '../store/hooks';

const useGsmSignal = () => {
  const dispatch = useAppDispatch();
  const isInFront = useAppState() !== 'background';
  const last = useRef<number | null>(null);
  useEffect(() => {
    if (!isInFront) return;
    return onMobileSignal(strength => {
      if (strength !== last.current) dispatch(setUserGsmSignal(strength));
      last.current = strength;
    });
  }, [dispatch, isInFront]);
};

/** Whether there is a network; not known until the phone's first reading. */
const useConnection = () => {
  const dispatch = useAppDispatch();
  const appState = useAppState();
  const [isConnected, setConnected] = useState<boolean>();

  useEffect(() => {
    if (isConnected !== undefined) dispatch(setNetworkConnection(isConnected));
  }, [dispatch, isConnected]);

  useEffect(() => onReachability(setConnected), []);

  // A phone that wakes up may have missed the moment at which the network came back.
  useEffect(() => {
    if (appState !== 'active' || isConnected) return;
    const look = () => isReachable().then(setConnected, () => undefined);
    const timer = setTimeout(look, INTERVALS.medium);
    return () => clearTimeout(timer);
  }, [appState, isConnected]);

  return isConnected;
};

const Band = () => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [dots, setDots] = useState(0);
  useInterval(() => setDots((dots + 1) % 4), INTERVALS.short);
  return (
    <View style={[styles.band, { paddingBottom: bottom + 4 }]} testID="connection-band">
      <Text style={styles.text}>{t('noConnection')}</Text>
      <Text style={[styles.text, styles.dots]}>{'.'.repeat(dots)}</Text>
    </View>
  );
};

export const ConnectionStatus = () => {
  useGsmSignal();
  const isConnected = useConnection();
  return isConnected === false ? <Band /> : null;
};

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingTop: 4,
    backgroundColor: colors.black,
  },
  text: { color: colors.white, fontSize: 14 },
  dots: { minWidth: 14, textAlign: 'left' },
});
