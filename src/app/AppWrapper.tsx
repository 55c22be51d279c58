import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';
import { isSignedIn$ } from '../account/selectors';
import { Outbox } from '../chat/sending/Outbox';
import { ConfirmationModalRoot } from '../components/ConfirmationModalNew';
import { ToastHost } from '../components/toast';
import { deviceInfo } from '../platform/deviceInfo';
import { onKeyboard } from '../platform/keyboard';
import { screen } from '../platform/screen';
import { IAPComponent } from '../registration/inAppPurchases/IAPComponent';
import { i18n } from '../resources/i18n';
import { useOnChange } from '../resources/utils/hooks';
import { tellLanguage } from '../settings/actions';
import { setKeyboardIsVisible } from '../settings/setters';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { BackgroundGeolocationListener } from '../tracking/BackgroundGeolocationListener';
import { setHunterBatteryLevel } from '../tracking/setters';
import { ConnectionStatus } from './ConnectionStatus';
import { Sockets } from './realtime/Sockets';

const useLanguage = () => {
  const language = useAppSelector(({ settingsReducer }) => settingsReducer.language);
  useEffect(() => {
    i18n.changeLanguage(language);
  }, [language]);
};

const useKeyboardReport = () => {
  const dispatch = useAppDispatch();
  useEffect(() => onKeyboard(visible => dispatch(setKeyboardIsVisible(visible))), [dispatch]);
};

/** The battery is read as often as the phone moves, which spares a timer of its own. */
const BatteryReport = () => {
  const dispatch = useAppDispatch();
  const position = useAppSelector(({ mapReducer }) => mapReducer.currentPosition);
  useOnChange(position, () => {
    deviceInfo
      .batteryLevel()
      .then(level => dispatch(setHunterBatteryLevel(Number(level))))
      .catch(() => undefined);
  });
  return null;
};

/** A language that was chosen without a signal reaches the account as soon as there is one. */
const LanguageReport = () => {
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  const hasSocket = useAppSelector(state => state.settingsReducer.socketsConnected);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a socket that opens shows that calls get through
  useEffect(() => {
    if (isConnected) dispatch(tellLanguage());
  }, [dispatch, isConnected, hasSocket]);
  return null;
};

const KeepAwakeController = () => {
  const isAwake = useAppSelector(({ settingsReducer }) => settingsReducer.keepScreenAlive);
  useEffect(() => screen.keepAwake(isAwake), [isAwake]);
  return null;
};

/** Services that run only while somebody is signed in. */
const SignedInServices = () => (
  <>
    <Sockets />
    <Outbox />
    <LanguageReport />
    <BackgroundGeolocationListener />
    <IAPComponent />
  </>
);

/** What stands between the providers and the screens for as long as the app runs. */
export const AppWrapper = ({ children }: PropsWithChildren) => {
  useLanguage();
  useKeyboardReport();
  const isSignedIn = useAppSelector(isSignedIn$);
  return (
    <>
      <ConfirmationModalRoot>
        <View style={{ flex: 1 }}>
          {children}
          <KeepAwakeController />
          <BatteryReport />
        </View>
        <ConnectionStatus />
      </ConfirmationModalRoot>
      {isSignedIn && <SignedInServices />}
      <ToastHost />
    </>
  );
};
