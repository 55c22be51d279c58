/*
 * Draws the rows a hunter goes through before a hunt: phone tracking, battery saving, own
 * position, dogs and hunt news. A row takes its done state from the store or from a tracking hook,
 * so it turns to done when that state changes, not when it is pressed. The two phone rows note the
 * press through `check.note` and then hand over to their hook, while the other rows dispatch a
 * single action. Going back runs through `leave`, which may first choose a hunt's team on the map.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { userData$ } from '../../account/selectors';
import { CheckRow, SentRow } from '../../components/CheckRow';
import { FormScroll } from '../../components/form/FormScroll';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { Text } from '../../components/Text';
import { userDevices$ } from '../../devices/selectors';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { useBackgroundTracking, useBatteryOptimization } from '../../tracking/usePhoneTracking';
import * as check from '../checkList/actions';
import { showHuntTeam } from '../prompt/showHuntTeam';

const BackgroundRow = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isOn, turn } = useBackgroundTracking();
  // Notes the press first, then turns tracking on. It passes true whatever the present state is,
  // so this row can switch tracking on but not off.
  const press = () => {
    dispatch(check.note({ backgroundGeolocation: true }));
    return turn(true);
  };
  return <CheckRow label={t('appSettings.phonePosition')} isDone={isOn} onSwitch={press} />;
};

const BatteryRow = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Here `isOn` speaks of the battery optimization itself, so the row is done when it is false:
  // optimization on gives `isDone` false.
  const { isOn, open, explain } = useBatteryOptimization();
  const press = () => {
    dispatch(check.note({ batteryOptimization: '1' }));
    return open();
  };
  return (
    <CheckRow
      label={t('appSettings.batteryOptimization')}
      isDone={!isOn}
      isOn
      onSwitch={press}
      onPressHint={explain}
    />
  );
};

const Dogs = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const dogs = useAppSelector(userDevices$);
  // Returning early leaves out both section titles as well, which would otherwise stand over empty
  // lists.
  if (dogs.length === 0) return null;
  return (
    <>
      <SectionTitle style={styles.section}>{t('hunt.enableDogsSharing')}</SectionTitle>
      {dogs.map(({ id, name, sharingPosition }) => (
        <SentRow
          key={id}
          label={name}
          isDone={Boolean(sharingPosition)}
          send={() => dispatch(check.shareDog(id))}
        />
      ))}
      <SectionTitle style={styles.section}>{t('hunt.enableDogsGeofenceAlarm')}</SectionTitle>
      {dogs.map(({ id, name, data }) => (
        <SentRow
          key={id}
          label={name}
          isDone={Boolean(data?.geofence_alarm)}
          send={() => dispatch(check.watchDog(id))}
        />
      ))}
    </>
  );
};

/**
 * What to switch on before a hunt. When it was opened for an ongoing hunt, the map shows that
 * hunt's team afterwards.
 */
const HuntCheckList = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const { hunt } = useParams<'HuntCheckList'>();
  const isSharing = Boolean(useAppSelector(userData$).sharingPosition);
  // Opened without a hunt, the screen just goes back. With one, the action is started but not
  // awaited, so the screen closes at once while the remaining steps of `showHuntTeam` go on
  // without it.
  const leave = () => {
    if (hunt?.hunt_id) dispatch(showHuntTeam(hunt));
    goBack();
  };
  return (
    <ScreenFrame bgFill title={t('hunt.checkList.title')} onBack={leave}>
      <FormScroll>
        <Text style={styles.intro}>{t('hunt.checkList.description')}</Text>
        <BackgroundRow />
        {platformName() === 'android' && <BatteryRow />}
        <SentRow
          label={t('shareYourPosition')}
          isDone={isSharing}
          send={() => dispatch(check.shareOwnPosition())}
        />
        <Dogs />
        <SectionTitle style={styles.section}>{t('alarmSettings.notifications')}</SectionTitle>
        <SentRow
          label={t('alarmSettings.huntUpdates')}
          isDone={useAppSelector(check.hasHuntNews)}
          send={() => dispatch(check.allowHuntNews())}
        />
      </FormScroll>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  intro: {
    fontFamily: 'Roboto-Bold',
    fontSize: 17,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.brown,
  },
  section: { marginTop: 10 },
});

export default HuntCheckList;
