/*
 * Shows the selected entry in a sheet over the map, and nothing while the store holds no entry.
 * When the panel opens it loads the devices and, depending on the entry, asks a tracker or a
 * hunter's phone for a fresh position. Closing the sheet and sending the app to the background
 * both go through `leavePanel`.
 */
import { type Ref, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../components/AppStateProvider';
import { Text } from '../../components/Text';
import { MapSheet } from '../../map/MapSheet';
import type { PanelHandle } from '../../map/managers';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { HunterData } from '../../tracking/records';
import { setHunterInfoVisible } from '../../tracking/setters';
import { getDevicesCombined } from '../actions';
import { kickHunterTransistor, performRequestDeviceLocationCommand } from '../commands';
import { isVehicle } from '../models';
import { isPerson, keyOf, mayChange } from './entry';
import { Header } from './Header';
import { leavePanel } from './leavePanel';
import { Sections } from './Sections';

const [LOW, HIGH] = platformName() === 'ios' ? [145, 300] : [135, 290];

/**
 * Only a device that isn't a vehicle and that the user may change gets a second, higher stop;
 * other entries stay at the low one.
 */
const stopsOf = (entry: HunterData) =>
  !isPerson(entry) && !isVehicle(entry) && mayChange(entry) ? [LOW, HIGH] : [LOW];

/** Own trackers are asked for a fresh position once each time the panel opens. */
const useSingleLocate = ({ id, myDevice }: HunterData) => {
  const dispatch = useAppDispatch();
  const isAsked = useRef(false);
  useEffect(() => {
    // The mark is set only when a request goes out, so an entry whose id arrives later is still
    // asked. A ref is enough, as nothing on the screen depends on it.
    if (!id || !myDevice || isAsked.current) return;
    isAsked.current = true;
    dispatch(performRequestDeviceLocationCommand(id));
  }, [dispatch, id, myDevice]);
};

/** Asks the phone of the hunter in the panel for a fresh position. */
const useWakeUp = ({ hunter, user_id }: HunterData) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (hunter && user_id) dispatch(kickHunterTransistor(user_id));
  }, [dispatch, hunter, user_id]);
};

/**
 * Leaves the panel when the app goes to the background. The second effect runs its cleanup at
 * unmounting, so the panel is marked as hidden however it went away.
 */
const useLeaving = () => {
  const dispatch = useAppDispatch();
  const isInBackground = useAppState() === 'background';
  useEffect(() => {
    if (isInBackground) dispatch(leavePanel());
  }, [dispatch, isInBackground]);
  useEffect(
    () => () => {
      dispatch(setHunterInfoVisible(false));
    },
    [dispatch],
  );
};

type Props = { innerRef?: Ref<PanelHandle> };

/**
 * The two keys below work at different levels. Changing between a person and a device mounts the
 * whole sheet anew, while another entry of the same kind replaces only the content, which drops
 * open menus and timers of the previous one. The hooks here live outside both keys and keep
 * running.
 */
const Panel = ({ entry, innerRef }: Props & { entry: HunterData }) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const isLoading = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.isLoading);
  useEffect(() => {
    dispatch(getDevicesCombined());
  }, [dispatch]);
  useSingleLocate(entry);
  useWakeUp(entry);
  useLeaving();
  return (
    <MapSheet
      key={String(isPerson(entry))}
      innerRef={innerRef}
      stops={stopsOf(entry)}
      onClose={() => dispatch(leavePanel())}
    >
      <View key={keyOf(entry)}>
        <Header entry={entry} />
        {isLoading ? (
          <Text style={styles.loading}>{t('hunterLoading')}</Text>
        ) : (
          <Sections entry={entry} />
        )}
      </View>
    </MapSheet>
  );
};

/** All about a dog, a vehicle, a fellow hunter or the user himself, over the map. */
const HunterInfo = ({ innerRef }: Props) => {
  const entry = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.hunterData);
  return entry && <Panel entry={entry} innerRef={innerRef} />;
};

/**
 * The line is as high as its box, which centres the loading text vertically.
 */
const styles = StyleSheet.create({
  loading: {
    height: 276,
    lineHeight: 276,
    textAlign: 'center',
    fontSize: 18,
    color: colors.yelow,
  },
});

export default HunterInfo;
