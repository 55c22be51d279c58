/*
 * Shows the checkbox for signing in by finger or face and carries out its presses. On mounting,
 * `check` finds out whether the sensor can be used and whether the stored finger belongs to this
 * user; until then the box is disabled. A press switches the choice off, offers the settings or
 * prompts for the finger, depending on `isOn` and `sensor`. The choice itself lives in the store,
 * and `turn` brings the box back in line with it after each press.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Checkbox } from '../../components/Checkbox';
import { FieldError } from '../../components/form/FormField';
import { offerSettings } from '../../components/offerSettings';
import { showFailure, showSuccess } from '../../components/toast';
import { showAlert } from '../../platform/alert';
import { biometrics } from '../../platform/biometrics';
import type { BiometryFailure } from '../../platform/biometrics.types';
import { permissions } from '../../platform/permissions';
import { platformName } from '../../platform/platformName';
import { i18n, useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getIsBiometryAvailable, isBiometrySupported, isFingerOf } from '../credentials';
import { endFingerLogin, startFingerLogin } from './actions';

/** An iPhone's own names for what goes wrong. */
const iosNames = {
  AUTHENTICATION_FAILED: 'LAErrorAuthenticationFailed',
  NOT_ENROLLED: 'LAErrorTouchIDNotEnrolled',
  NOT_AVAILABLE: 'LAErrorTouchIDNotAvailable',
  NOT_SUPPORTED: 'RCTTouchIDNotSupported',
} as const satisfies Record<BiometryFailure, string>;

/**
 * `NOT_ENROLLED` becomes `biometrics.ios.LAErrorTouchIDNotEnrolled` on an iPhone and
 * `biometrics.android.NOT_ENROLLED` elsewhere.
 */
const explain = (failure: BiometryFailure) => {
  const isIos = platformName() === 'ios';
  showAlert(
    i18n.t(isIos ? `biometrics.ios.${iosNames[failure]}` : `biometrics.android.${failure}`),
  );
};

const askForFaceId = () => offerSettings('biometrics.permission');

/**
 * Requests the permission only if it isn't granted yet. Answers other than denied or blocked count
 * as not blocked, and the sensor check decides.
 */
const isFaceIdBlocked = async () => {
  if (platformName() !== 'ios' || (await permissions.check('faceId')) === 'granted') return false;
  return ['denied', 'blocked'].includes(await permissions.request('faceId'));
};

const isSensorReady = async () =>
  (await isBiometrySupported()) !== null && (await getIsBiometryAvailable());

type Sensor = 'unknown' | 'ready' | 'missing' | 'blocked';

/** The choice to sign in by finger or face, and whether the phone can do it. */
const useFingerBox = () => {
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const { fingerPrintAuthStatus, credentials } = useAppSelector(({ userReducer }) => userReducer);
  const [isMine, setMine] = useState(true);
  // The stored status isn't enough: the finger may sign in another user of this phone, and the box
  // then shows as off.
  const isOn = fingerPrintAuthStatus && isMine;
  const [sensor, setSensor] = useState<Sensor>('unknown');
  /**
   * Counts answered presses. With each new number the box is made anew and shows the stored choice.
   */
  const [turn, setTurn] = useState(0);

  // A failing permission or sensor check counts as "no", so the box ends as `missing` instead of
  // staying `unknown`.
  const check = useFn(async () => {
    const isBlocked = await isFaceIdBlocked().catch(() => false);
    const isReady = await isSensorReady().catch(() => false);
    const isFingerMine = await isFingerOf(credentials.username);
    if (!isMounted()) return;
    setMine(isFingerMine);
    // Offers the settings unasked only to a user who has the finger switched on; others get the
    // offer when they press.
    if (isBlocked && isOn) askForFaceId();
    if (isBlocked) setSensor('blocked');
    else setSensor(isReady ? 'ready' : 'missing');
  });
  useEffect(() => {
    check();
  }, [check]);

  const switchOn = async () => {
    const answer = await biometrics.prompt(i18n.t('biometrics.prompt'), i18n.t('button.cancel'));
    if (answer === 'cancelled') return;
    if (answer !== 'passed') return explain(answer);
    if (!(await dispatch(startFingerLogin()))) return showFailure('biometrics.onStoreCredentials');
    // The finger now signs in this user, so the box can show as on without another check.
    setMine(true);
    showSuccess('biometrics.success', { lasts: 5000 });
  };

  const answerPress = async () => {
    // Comes before the look at the sensor, so the choice can be switched off even while Face ID is
    // blocked.
    if (isOn) dispatch(endFingerLogin());
    else if (sensor === 'blocked') askForFaceId();
    else await switchOn();
  };
  const press = async () => {
    await answerPress().catch(failure => showAlert(failure?.message || i18n.t('error')));
    // Also reached after a cancelled prompt or a failure, which leave the stored choice as it was.
    setTurn(turn + 1);
  };

  return { isOn, sensor, turn, press };
};

const notes = {
  blocked: 'biometrics.faceIdBlocked',
  missing: 'biometrics.notEnrolled',
  ready: undefined,
  unknown: undefined,
} as const;

export const FingerBox = () => {
  const { t } = useTranslation();
  const { isOn, sensor, turn, press } = useFingerBox();
  const note = notes[sensor];
  return (
    <View>
      <Checkbox
        key={turn}
        checked={isOn}
        checkedIconName="checkbox-intermediate"
        label={t('biometrics.useBiometrics')}
        disabled={sensor === 'missing' || sensor === 'unknown'}
        onChange={press}
      />
      {note ? <FieldError>{t(note)}</FieldError> : null}
    </View>
  );
};
