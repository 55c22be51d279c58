/*
 * Shows the user's steps, walked distance and speed, and provides the compass switch for the
 * panel's header. Steps and distance are read from the phone's health service through one shared
 * path, described by two constant `Reading` objects; the raw answer goes to the store, the number
 * to the figure. Speed and the compass setting come straight from the store. A failed reading is
 * logged and shown as 0.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { describeFailure } from '../../api/backendCall';
import { log } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { SheetPress } from '../../components/SheetPress';
import { SPEED_COEFFICIENT_IN_M } from '../../map/constants';
import { health } from '../../platform/health';
import { platformName } from '../../platform/platformName';
import { dayjs } from '../../resources/dates';
import { i18n, useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import {
  setLastDistanceReadings,
  setLastStepsReadings,
  setShowCompassHeading,
} from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { Figure, Figures } from './Figure';

/**
 * Switches the compass: while it is on, the map turns with the phone and stays where the phone is.
 */
const switchCompass = (): Step => (dispatch, getState) => {
  // The explanation appears only when the compass is being switched on. The setting changes at
  // once, without waiting for the confirmation.
  const isOn = getState().settingsReducer.showCompassHeading;
  if (!isOn)
    ConfirmationModalNew.show({
      label: i18n.t('mapSettings.blockedMapDescription'),
      confirmText: i18n.t('ok'),
    });
  dispatch(setShowCompassHeading(!isOn));
};

export const CompassButton = () => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const hasCompass = useAppSelector(({ settingsReducer }) => settingsReducer.hasCompassF);
  const isOn = useAppSelector(({ settingsReducer }) => settingsReducer.showCompassHeading);
  // A phone without a compass gets no button at all.
  if (!hasCompass) return null;
  return (
    <SheetPress
      accessibilityLabel={t('appSettings.compass')}
      isChosen={isOn}
      onPress={() => dispatch(switchCompass())}
    >
      <Picture
        source={isOn ? pictures.CompassOnSmall : pictures.CompassOffSmall}
        style={{ width: 50, height: 50 }}
      />
    </SheetPress>
  );
};

type Reading = {
  /** The operation's name in the error log. */
  method: string;
  /**
   * Called later without its `health` object, so the function mustn't depend on `this`.
   */
  read: typeof health.steps;
  /** Keeps the whole answer, which the debug box shows. */
  keep: (reading: string) => UnknownAction;
};

const isIphone = platformName() === 'ios';

const steps: Reading = {
  method: isIphone ? 'getStepCount ios' : 'getDailySteps google',
  read: health.steps,
  keep: setLastStepsReadings,
};

const walked: Reading = {
  method: isIphone ? 'getDistanceWalkingRunning ios' : 'getDailyDistanceSamples google',
  read: health.distance,
  keep: setLastDistanceReadings,
};

/** What the phone has counted since midnight. */
const readToday =
  ({ method, read, keep }: Reading): Step<Promise<number>> =>
  async dispatch => {
    const today = dayjs();
    try {
      // Covers the whole local day, so the end usually lies in the future.
      const reading = await read(today.startOf('day').toDate(), today.endOf('day').toDate());
      dispatch(keep(JSON.stringify(reading)));
      return reading.value ?? 0;
    } catch (failure) {
      dispatch(log({ method, error: describeFailure(failure) }));
      // The failure ends here as a 0, which is why `useToday` needs no handler of its own.
      return 0;
    }
  };

/**
 * Reads once when mounted and shows 0 until the answer is there. Pass a constant object: one built
 * during rendering would be new each time and start another reading after every render.
 */
const useToday = (reading: Reading) => {
  const dispatch = useAppDispatch();
  const [value, setValue] = useState(0);
  useEffect(() => {
    dispatch(readToday(reading)).then(setValue);
  }, [dispatch, reading]);
  return value;
};

/**
 * A component of its own, so that the health service is read only where steps are counted; hooks
 * in `OwnFigures` would run before its early return.
 */
const OwnWalk = () => {
  const { t } = useTranslation();
  // 3456 metres show as 3 on an iPhone and as 3.46 elsewhere. `Number` drops trailing zeros, so
  // 3400 metres give 3.4 and not 3.40.
  const kilometres = useToday(walked) / 1000;
  return (
    <>
      <Figure value={useToday(steps)} label={t('steps')} />
      <Figure
        value={isIphone ? Math.floor(kilometres) : Number(kilometres.toFixed(2))}
        unit={t('km')}
        label={t('distance')}
      />
    </>
  );
};

/** How far the user has walked today and how fast he is, where his phone counts steps. */
export const OwnFigures = () => {
  const { t } = useTranslation();
  const metresASecond = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.userSpeed);
  const isCounted = useAppSelector(({ settingsReducer }) => settingsReducer.stepsCounterAvailable);
  // Blank space stands in for the figures.
  if (!isCounted) return <View style={{ height: 40 }} />;
  // Cuts off fractions and shows a negative speed as 0.
  const speed = Math.max(0, Math.floor(metresASecond * SPEED_COEFFICIENT_IN_M));
  return (
    <Figures>
      <OwnWalk />
      <Figure value={speed} unit={` ${t('deviceAttributes.attr.kmh')}`} label={t('speed')} />
    </Figures>
  );
};
