/*
 * Shows a column of map switches and a button that deletes the kept map tiles. A table gives each
 * switch its label, the way to read it from the store and the action that changes it; both the
 * drawn switch and the step `turn` look it up by name. The tiles lie in a folder and not in the
 * store, so the button asks the folder itself and keeps the answer in its own state.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { note } from '../../api/note';
import { Button } from '../../components/Button';
import { SwitchSetting } from '../../components/SwitchSetting';
import { tileFolder } from '../../platform/tileFolder';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import {
  setMeasureDistance,
  switchMapCircles,
  switchMapClusters,
  switchMapScaleBar,
} from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import { setRotateEnable, setWMSCachingEnabled, setWMSOfflineMode } from '../setters';

type Setting = {
  label: TextKey;
  isOn: (state: RootState) => boolean;
  /** Some of these actions flip the stored value and ignore `isOn`. */
  set: (isOn: boolean) => UnknownAction;
};

/**
 * `satisfies` checks the entries but keeps their exact keys, from which `SettingName` is made; an
 * annotation would widen the names to any string. The keys also go into the log, so renaming one
 * changes what is logged.
 */
const settings = {
  showMapCircles: {
    label: 'mapSettings.mapCircles',
    isOn: ({ settingsReducer }) => settingsReducer.showMapCircles,
    set: () => switchMapCircles(),
  },
  measureDistance: {
    label: 'mapSettings.measureDistance',
    isOn: ({ settingsReducer }) => settingsReducer.measureDistance,
    set: () => setMeasureDistance(),
  },
  mapClusters: {
    label: 'mapSettings.mapCluster',
    isOn: ({ settingsReducer }) => settingsReducer.mapClusters,
    set: () => switchMapClusters(),
  },
  showMapScaleBar: {
    label: 'mapSettings.mapScaleBar',
    isOn: ({ settingsReducer }) => settingsReducer.showMapScaleBar,
    set: () => switchMapScaleBar(),
  },
  rotateEnabled: {
    label: 'mapSettings.rotateEnable',
    isOn: ({ mapReducer }) => mapReducer.rotateEnabled,
    set: setRotateEnable,
  },
  WMSCachingEnabled: {
    label: 'mapSettings.enableCaching',
    isOn: ({ mapReducer }) => mapReducer.WMSCachingEnabled,
    set: setWMSCachingEnabled,
  },
  WMSOfflineMode: {
    label: 'mapSettings.offlineMode',
    isOn: ({ mapReducer }) => mapReducer.WMSOfflineMode,
    set: setWMSOfflineMode,
  },
} satisfies Record<string, Setting>;

type SettingName = keyof typeof settings;

/**
 * The payload names just what changed: turning the clusters on logs `{"mapClusters":true}`.
 */
const logChange = (change: Partial<Record<SettingName | 'clearCache', boolean>>) =>
  logAction({ activityId: activity.mapSettingChanged, payload: JSON.stringify(change) });

const turn =
  (name: SettingName): Step =>
  (dispatch, getState) => {
    // Seen as a `Setting`, each entry accepts the new value, even one whose `set` has no
    // parameter.
    const { isOn, set }: Setting = settings[name];
    // This must be read before the dispatch, since afterwards `isOn` would see the changed value
    // and the log would get the opposite. For an action that flips the stored value, `isOn` has to
    // read that very value, or `next` and the store would disagree.
    const next = !isOn(getState());
    dispatch(set(next));
    dispatch(logChange({ [name]: next }));
  };

const SettingSwitch = ({ name }: { name: SettingName }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { label, isOn } = settings[name];
  // `onSwitch` takes no value from the switch: `turn` works out the next one from the store, which
  // also supplies the value shown.
  return (
    <SwitchSetting
      label={t(label)}
      value={useAppSelector(isOn)}
      onSwitch={() => dispatch(turn(name))}
    />
  );
};

const ClearCacheButton = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isClearing, whileClearing] = useBusy();
  const [hasTiles, setHasTiles] = useState(false);
  // Runs on mount and again when clearing ends, so the button is disabled once the folder is gone.
  // While clearing it asks nothing, as the answer would soon be outdated. If the question fails, a
  // note is made and the last answer stays, which at first is false.
  useEffect(() => {
    if (isClearing) return;
    tileFolder.exists().then(setHasTiles, failure => note('The kept maps', failure));
  }, [isClearing]);

  const clear = async () => {
    // The `catch` turns a failed removal into a note; without it the press would end in an
    // unhandled rejection.
    await whileClearing(tileFolder.remove()).catch(failure => note('The kept maps stay', failure));
    dispatch(logChange({ clearCache: true }));
  };

  return (
    <Button
      withShadow
      disabled={!hasTiles}
      loading={isClearing}
      style={{ backgroundColor: colors.white }}
      textStyle={{ color: colors.red }}
      onPress={clear}
    >
      {t('mapSettings.clearCache')}
    </Button>
  );
};

/**
 * `Object.keys` is typed as plain strings, hence the cast. It returns these names in the order of
 * the table, which is thereby the order of the switches.
 */
export const MapSettings = () => (
  <View style={styles.column}>
    {(Object.keys(settings) as SettingName[]).map(name => (
      <SettingSwitch key={name} name={name} />
    ))}
    <ClearCacheButton />
  </View>
);

const styles = StyleSheet.create({ column: { gap: 8, padding: 15 } });
