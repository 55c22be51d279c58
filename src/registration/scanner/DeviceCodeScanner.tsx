/*
 * Shows a small camera window and hands the digits of a scanned bar code to its parent through
 * `scanCodeSuccess`. A reading first starts a pause, then goes one of two ways: a bar code is
 * reduced to digits and passed on, while a QR code only brings up a hint. Reading goes on after
 * each pause until the parent sets `scannedAndConfirmed`, so the parent must cope with several
 * calls. Torch, explanation and pause are local state and are gone when the component unmounts.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';
import { PermissionModal } from '../../components/PermissionModal';
import { RoundButton } from '../../components/RoundButton';
import { Text } from '../../components/Text';
import { showToast, toastConfigs, UNTIL_TAPPED } from '../../components/toast';
import { useCameraPermission } from '../../components/useCameraPermission';
import { platformName } from '../../platform/platformName';
import { Scanner } from '../../platform/Scanner';
import type { CodeKind } from '../../platform/Scanner.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { sanitizeImei } from '../checkAndPassImeiCode';
import { ScanQRCodeModal } from './ScanQRCodeModal';

/**
 * QR codes are on the list although they are never accepted: they have to be recognised for `read`
 * to tell the user to scan the bar code instead.
 */
const kinds: CodeKind[] = ['qr', 'code128', 'code39', 'code93'];

const PAUSE_MS = 2000;

/** The camera rests for a moment after each code. */
const usePause = () => {
  const [isPaused, setPaused] = useState(false);
  // Pausing again during a pause changes no state, so the timer runs on from the first call and
  // isn't prolonged. The cleanup stops it on unmount, so that no state is set afterwards.
  useEffect(() => {
    if (!isPaused) return;
    const timer = setTimeout(() => setPaused(false), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPaused]);
  return [isPaused, () => setPaused(true)] as const;
};

type Props = {
  /**
   * Gets digits only, with no check of their number here; a code without any digit arrives as an
   * empty string.
   */
  scanCodeSuccess: (imei: string) => void;
  /** Ignores further codes. */
  scannedAndConfirmed: boolean;
};

/** Reads a tracker's IMEI from the bar code on its box. */
export const DeviceCodeScanner = ({ scanCodeSuccess, scannedAndConfirmed }: Props) => {
  const { t } = useTranslation();
  // Guards both the camera and the reading below, so a screen pushed on top stops both and coming
  // back resumes them.
  const isInFront = useIsFocused();
  const { mayFilm, permissionModal } = useCameraPermission();
  const [isPaused, pause] = usePause();
  const [torch, setTorch] = useState(false);
  const [isExplained, setExplained] = useState(false);

  const read = (text: string, kind: CodeKind) => {
    // Comes before anything else, for either kind of code: a box held still would otherwise be
    // reported again and again.
    pause();
    // On Android the first number of a pattern is a wait, so this is 50 ms of silence and then one
    // buzz of 50 ms.
    if (platformName() === 'android') Vibration.vibrate([50, 50]);
    if (kind !== 'qr') return scanCodeSuccess(sanitizeImei(text));
    showToast({
      ...toastConfigs.error,
      title: t('error'),
      textBody: t('addDevice.scanBarHint'),
      visibilityTime: UNTIL_TAPPED,
    });
  };

  // During a pause `mayFilm` stays as it is and only `isActive` turns false, so the permission to
  // film doesn't flicker with each code.
  return (
    <View style={styles.band}>
      <View style={styles.window}>
        <Scanner
          kinds={kinds}
          torch={torch}
          // Screens that lie over this one may need the camera.
          mayFilm={mayFilm && isInFront}
          isActive={isInFront && !isPaused && !scannedAndConfirmed}
          onRead={read}
          style={styles.picture}
        />
      </View>
      <View style={styles.row}>
        <RoundButton label={t('howToScan1')} size={44} onPress={() => setExplained(true)}>
          <MaterialCommunityIcons name="information-variant" size={26} color={colors.white} />
        </RoundButton>
        <Text style={styles.text}>{t('addDevice.scanBar')}</Text>
        <RoundButton label={t('appSettings.flashlight')} size={44} onPress={() => setTorch(!torch)}>
          <MaterialCommunityIcons
            name={torch ? 'flashlight-off' : 'flashlight'}
            size={24}
            color={colors.white}
          />
        </RoundButton>
      </View>
      <ScanQRCodeModal isVisible={isExplained} onConfirm={() => setExplained(false)} />
      <PermissionModal {...permissionModal} />
    </View>
  );
};

const styles = StyleSheet.create({
  band: { padding: 16, gap: 14, borderRadius: 14, backgroundColor: colors.brown },
  window: {
    width: 230,
    height: 90,
    alignSelf: 'center',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.black,
  },
  picture: { width: 230, height: 90 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, fontSize: 17, textAlign: 'center', color: colors.white },
});
