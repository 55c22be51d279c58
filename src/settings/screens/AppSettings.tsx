/*
 * Draws the general settings: background tracking, links to further screens, switches for marker
 * labels and app behaviour, the app version and the way to sign out. The switches hold no state of
 * their own; they read the settings slice and dispatch actions, so the store decides what they
 * show. Some entries depend on the platform, on the phone having a compass or on the id of the
 * account.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { DropComponent } from '../../components/DropComponent';
import { BigButton } from '../../components/form/BigButton';
import { LinkSetting } from '../../components/LinkSetting';
import { SwitchSetting } from '../../components/SwitchSetting';
import { Text } from '../../components/Text';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { buildSetting } from '../../platform/buildSetting';
import { compass } from '../../platform/compass';
import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { flipSwitch, labelMarkers, type SwitchName, signOut } from '../actions';
import { BackgroundTracking, BatteryOptimization } from '../components/BackgroundSettings';
import { SettingsScreen } from '../components/SettingsScreen';

/**
 * The keys serve twice: they pick the stored flag and are the kind sent with the action. Their
 * order is the order of the switches.
 */
const labels = {
  hunter: 'appSettings.hunterLabels',
  dog: 'appSettings.dogLabels',
  vehicle: 'appSettings.vehicleLabels',
  tag: 'appSettings.tagLabels',
} as const;

/**
 * The four flags live in one record, and each switch names its kind when it dispatches, so one
 * change needs no knowledge of the others.
 */
const MarkerLabels = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const shown = useAppSelector(({ settingsReducer }) => settingsReducer.markerLabel);
  return (
    <DropComponent label={t('appSettings.markerLabels')}>
      <View style={styles.group}>
        {(Object.keys(labels) as (keyof typeof labels)[]).map(kind => (
          <SwitchSetting
            key={kind}
            label={t(labels[kind])}
            value={shown[kind]}
            onSwitch={isOn => dispatch(labelMarkers(kind, isOn))}
          />
        ))}
      </View>
    </DropComponent>
  );
};

/**
 * Dispatches a flip of the named setting and ignores the value which the switch reports. `name` is
 * both the key read from the settings slice and the one that is flipped, so what is shown and what
 * is changed can't drift apart.
 */
const Switch = ({ name, label }: { name: SwitchName; label: TextKey }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <SwitchSetting
      label={t(label)}
      value={useAppSelector(({ settingsReducer }) => settingsReducer[name])}
      onSwitch={() => dispatch(flipSwitch(name))}
    />
  );
};

const CompassSwitch = () => {
  // Starts as false, so the row stays away until the phone has confirmed a compass, rather than
  // showing up and vanishing again.
  const [hasCompass, setHasCompass] = useState(false);
  useEffect(() => {
    // A failed check is swallowed and leaves the row hidden; without the second handler it would
    // end as an unhandled rejection.
    compass.isPresent().then(setHasCompass, () => undefined);
  }, []);
  return hasCompass && <Switch name="showCompass" label="appSettings.compass" />;
};

/** Ids of the accounts that see the debug entries. */
const debugAccounts = buildSetting('DEBUG_ACCOUNTS').split(/\D+/).filter(Boolean);

const Footer = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { reset } = useNavigation();
  // The default keeps the word "undefined" out of the line below the button when the user data
  // holds no name.
  const { name = '' } = useAppSelector(userData$);
  // Starts the sign-out without waiting for it, then replaces the whole navigation history with
  // the splash screen. A plain navigation would leave the settings in the history, where the back
  // button could reach them.
  const leave = () => {
    dispatch(signOut());
    reset({ index: 0, routes: [{ name: 'SplashScreen' }] });
  };
  return (
    <View style={styles.footer}>
      <BigButton buttonStyle="bordered" onPress={leave}>
        {t('button.logout')}
      </BigButton>
      <Text style={styles.user}>{`${t('appSettings.youLogged')} ${name}`}</Text>
    </View>
  );
};

const AppSettings = () => {
  const { t } = useTranslation();
  // The id is turned into text before the lookup because the debug accounts are pieces of a text:
  // '12, 34' splits into ['12', '34']. A missing id becomes 'undefined', which matches nothing, as
  // the entries consist of digits alone.
  const { id } = useAppSelector(userData$);
  useRedrawMarkers();
  return (
    <SettingsScreen title={t('appSettings.title')}>
      <BackgroundTracking />
      {platformName() === 'android' && <BatteryOptimization />}
      <LinkSetting type="screen" value="AlarmSettings" label={t('appSettings.alarmSettings')} />
      <LinkSetting type="screen" value="LanguageSettings" label={t('appSettings.language')} />
      <MarkerLabels />
      <CompassSwitch />
      <Switch name="keepScreenAlive" label="appSettings.keepScreenAlive" />
      {debugAccounts.includes(String(id)) && (
        <Switch name="debugMode" label="appSettings.debugMode" />
      )}
      <LinkSetting type="screen" value="SizesSettings" label={t('appSettings.sizesAndHeights')} />
      <Text style={styles.version}>
        {`${t('appSettings.appVersion')} ${deviceInfo.appVersion()}`}
      </Text>
      <Footer />
    </SettingsScreen>
  );
};

const styles = StyleSheet.create({
  group: { gap: 8, paddingTop: 8, paddingLeft: 20 },
  version: { padding: 15, fontSize: 16, color: colors.brown },
  footer: { flexGrow: 1, justifyContent: 'flex-end', gap: 12, paddingTop: 20 },
  user: { fontFamily: 'Roboto-Italic', textAlign: 'center', color: colors.brown },
});

export default AppSettings;
