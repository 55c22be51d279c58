/*
 * Draws the screen where the user picks which notifications arrive, and whether they also go to
 * the account's address. A constant table groups the kinds of notifications into sections, and the
 * screen turns its rows into switches. What is stored is the list of blocked kinds, not of wanted
 * ones, so a switch shows the inverse of that list and writes its changes back into it. The
 * address switch stands apart: it saves a user setting and reports a failure with a toast.
 */
import { StyleSheet, View } from 'react-native';
import { updateUserSetting } from '../../account/actions';
import { userData$ } from '../../account/selectors';
import { SectionTitle } from '../../components/SectionTitle';
import { band } from '../../components/SettingBand';
import { SwitchSetting } from '../../components/SwitchSetting';
import { showFailure } from '../../components/toast';
import { userVehiclesIds$ } from '../../devices/selectors';
import type { PushType } from '../../notifications/records';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { changeBlockedKinds, useBlockedKinds } from '../blockedKinds';
import { SettingsScreen } from '../components/SettingsScreen';

/** A switch for one or more kinds of notifications. */
type Row = { label: TextKey; kinds: PushType[]; isForVehicles?: true };

/**
 * Gathers the kinds as rest arguments. The vehicle rows spread the result to add their flag, which
 * this helper leaves unset.
 */
const row = (label: TextKey, ...kinds: PushType[]): Row => ({ label, kinds });

/**
 * The order here is the order on the screen. The one section without a title relies on being
 * alone: the screen gives it the fixed key 'people' and rounds off its first row.
 */
const sections: { title?: TextKey; rows: Row[] }[] = [
  {
    rows: [
      row('channels.contacts', 'CONTACT_REQUEST', 'CONTACT_UPDATE'),
      row('channels.teams', 'TEAM_INVITATION', 'TEAM_UPDATE'),
    ],
  },
  {
    title: 'channels.groups.alarms',
    rows: [
      row('channels.barking', 'ALARM_BARK'),
      row('channels.enterGeofence', 'GEOFENCE_ENTER'),
      row('channels.exitGeofence', 'GEOFENCE_EXIT'),
      row('channels.speed', 'SPEED_EXCEEDED'),
      row('channels.standing', 'STOPPED'),
      row('channels.lowBattery', 'LOW_BATTERY'),
      row('channels.powerOff', 'POWER_OFF'),
      { ...row('channels.heatAlarm', 'OVERHEAT'), isForVehicles: true },
      { ...row('channels.coolAlarm', 'OVERCOOL'), isForVehicles: true },
    ],
  },
  {
    title: 'channels.groups.chats',
    rows: [
      row('channels.userChats', 'CHAT_USER_MESSAGE'),
      row('channels.teamChats', 'CHAT_TEAM_MESSAGE'),
      row('channels.groupChats', 'CHAT_GROUP_MESSAGE'),
    ],
  },
  {
    title: 'channels.groups.hunt',
    rows: [
      row(
        'channels.huntUpdates',
        'PLANNED_HUNT_UPDATE',
        'PLANNED_HUNT_CANCELLED',
        'PLANNED_HUNT_INVITATION',
      ),
      row('channels.huntAlerts', 'HUNT_STATUS', 'HUNT_SHARING'),
    ],
  },
];

const KindSwitch = ({ label, kinds, isFirst }: Row & { isFirst: boolean }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const blocked = useBlockedKinds();
  const change = (isOn: boolean) => {
    // The cast lets a plain string be looked up, since `includes` on a list of `PushType` accepts
    // nothing wider.
    const isOther = (kind: string) => !(kinds as string[]).includes(kind);
    // Switching on drops the row's kinds from the blocked list, and switching off appends them.
    // With ['STOPPED'] blocked, switching off the contacts gives ['STOPPED', 'CONTACT_REQUEST',
    // 'CONTACT_UPDATE']. Kinds of other rows pass through untouched either way.
    dispatch(changeBlockedKinds(all => (isOn ? all.filter(isOther) : [...all, ...kinds])));
  };
  // The switch is off only when all kinds of the row are blocked. With CONTACT_REQUEST blocked but
  // not CONTACT_UPDATE it still shows on.
  return (
    <SwitchSetting
      label={t(label)}
      value={!kinds.every(kind => blocked.includes(kind))}
      onSwitch={change}
      containerStyle={isFirst && band.first}
    />
  );
};

/** Sends the notifications to the address of the account as well. */
const ForwardEmailSetting = () => {
  const dispatch = useAppDispatch();
  const { fwd_email } = useAppSelector(userData$);
  const address = useAppSelector(({ userReducer }) => userReducer.credentials.username);
  const change = async (isOn: boolean) => {
    // Null clears the stored address. The outcome is also returned, so that the switch learns
    // whether the change was accepted.
    const isDone = await dispatch(updateUserSetting('fwd_email', isOn ? address : null));
    if (!isDone) showFailure('errorScreen.somethingWentWrong', { title: 'alarmSettings.title' });
    return isDone;
  };
  // On means that the stored address equals the user name of the account; a different stored
  // address shows as off, and switching on replaces it.
  return <SwitchSetting label={address} value={fwd_email === address} onSwitch={change} />;
};

/** What the user wants to be told of. */
const AlarmSettings = () => {
  const { t } = useTranslation();
  // Without vehicles the flagged rows are filtered out before the rows are numbered, so `index`
  // counts visible rows only.
  const hasVehicles = useAppSelector(userVehiclesIds$).length > 0;
  return (
    <SettingsScreen title={t('alarmSettings.title')}>
      {sections.map(({ title, rows }) => (
        <View key={title ?? 'people'} style={styles.section}>
          {title && <SectionTitle style={styles.title}>{t(title)}</SectionTitle>}
          {rows
            .filter(({ isForVehicles }) => hasVehicles || !isForVehicles)
            .map((each, index) => (
              <KindSwitch key={each.label} {...each} isFirst={!title && index === 0} />
            ))}
        </View>
      ))}
      <View style={styles.section}>
        <SectionTitle style={styles.title}>{t('alarmSettings.getNotification')}</SectionTitle>
        <ForwardEmailSetting />
      </View>
    </SettingsScreen>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: { marginTop: 8, color: colors.grey },
});

export default AlarmSettings;
