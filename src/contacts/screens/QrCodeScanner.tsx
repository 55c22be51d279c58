/*
 * Reads a code with the camera, or takes a typed number, and joins what it stands for. A scanned
 * text stops the viewfinder and then takes one of two ways: with a sensor parameter it goes
 * unparsed to SensorForm, otherwise it is parsed and joined. A typed hunt number skips the parsing
 * and enters at join. The viewfinder rests until the user restarts it, even after a failure.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Vibration } from 'react-native';
import { FormScroll } from '../../components/form/FormScroll';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { showFailure } from '../../components/toast';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useBusy } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { type QrPayload, readPayload } from '../qrPayload';
import { HuntNumberForm } from '../scanner/HuntNumberForm';
import { joinByCode } from '../scanner/joinByCode';
import { SensorForm } from '../scanner/SensorForm';
import { Viewfinder } from '../scanner/Viewfinder';

const QrCodeScanner = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { showInput, sensor } = useParams<'QrCodeScanner'>();
  // Undefined means that nothing has been read since the last restart. Any text counts as read,
  // even an empty one, as isStopped compares with undefined.
  const [code, setCode] = useState<string>();
  const [isJoining, whileJoining] = useBusy();
  // While the user types, the viewfinder is unmounted. The code is kept here, so a scanned text
  // outlasts that.
  const [isTyping, setTyping] = useState(false);

  // A second call is dropped while one is running, so that a scan and a typed number cannot join
  // at the same time.
  const join = async (payload: QrPayload) => {
    if (isJoining) return;
    // Joining takes time and the user may have left meanwhile; without the check of the focus, the
    // answer would pull him away from another screen.
    const screen = await whileJoining(dispatch(joinByCode(payload)));
    // Goes back to that screen if the user came from there, instead of opening it twice.
    if (screen && navigation.isFocused()) navigation.dispatch(StackActions.popTo(screen));
  };

  const read = (text: string) => {
    setCode(text);
    // On Android the pattern starts with a pause: 50 ms of waiting, then 50 ms of vibration.
    if (platformName() === 'android') Vibration.vibrate([50, 50]);
    // SensorForm gets the raw text through code, so it must not be read as a payload or reported
    // as a failure here.
    if (sensor) return;
    const payload = readPayload(text);
    if (payload) join(payload);
    else showFailure('scanQr.error');
  };
  const restart = () => setCode(undefined);

  const isStopped = code !== undefined;
  return (
    <ScreenFrame
      bgFill
      title={t('scanQr.title')}
      renderRight={
        isStopped &&
        !isJoining && (
          <RoundButton label={t('button.refresh')} size={45} onPress={restart}>
            <MaterialCommunityIcons name="refresh" size={26} color={colors.white} />
          </RoundButton>
        )
      }
    >
      <FormScroll>
        <Text style={styles.info}>{t('scanQr.info')}</Text>
        {!isTyping && (
          <Viewfinder
            isActive={!isStopped && !isJoining}
            isBusy={isJoining}
            onRead={read}
            onRestart={restart}
          />
        )}
        {sensor && <SensorForm {...sensor} scanned={code} onTyping={setTyping} />}
        {showInput && !sensor && (
          <HuntNumberForm onJoin={id => join({ type: 'hunt_public', id })} onTyping={setTyping} />
        )}
      </FormScroll>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  info: {
    fontSize: 17,
    lineHeight: 24,
    textAlign: 'center',
    color: colors.brown,
    marginVertical: 12,
  },
});

export default QrCodeScanner;
