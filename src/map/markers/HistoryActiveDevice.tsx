/*
 * Shows the replayed head at one point of a past route. The store supplies the subject and the
 * active index; when the index moves on, the marker glides to the new point and a bark recorded
 * there starts a pulse. The kind of head depends on the subject.
 */
import { useEffect, useRef, useState } from 'react';
import { isVehicle } from '../../devices/models';
import type { DeviceRecord } from '../../devices/records';
import { Marker, useMarkerPicture } from '../../platform/map';
import { useAppSelector } from '../../store/hooks';
import type { HistoryPoint, HunterData } from '../../tracking/records';
import { DeviceHead } from './DeviceHead';
import { HunterHead } from './HunterHead';
import { MARKER_ORDER } from './records';
import { MyMarker } from './UserMarker';

/** How long a dog pulses after the last point at which it barked. */
const PULSE_MS = 5000;

/**
 * Each new point with a bark starts the time anew, and a quiet point leaves a running pulse alone.
 * Barks at 0 and 3 seconds keep it on until second 8.
 */
const useBarking = (point: HistoryPoint) => {
  const [isBarking, setBarking] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (!point.isDogBarked) return;
    setBarking(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setBarking(false), PULSE_MS);
  }, [point]);
  // Kept apart from the effect above: as its cleanup, this would stop the timer at the next point,
  // and after a quiet one the pulse would never end.
  useEffect(() => () => clearTimeout(timer.current), []);
  return isBarking;
};

type HeadProps = { subject: HunterData; isBarking: boolean; onLoad?: () => void };

const Head = ({ subject, isBarking, onLoad }: HeadProps) => {
  const sizes = useAppSelector(state => state.settingsReducer.markersSize);
  const mapType = useAppSelector(state => state.mapReducer.mapType);
  // Asked first, so that the user's own route gets the user's own marker even if the subject has a
  // user_id.
  if (subject.isMy) return <MyMarker onReady={onLoad} />;
  // Battery and signal are left out: only their present state is known, not that of the past.
  const data = { ...subject, status: undefined, position: undefined } as DeviceRecord;
  if (subject.user_id)
    return <HunterHead isConnected size={sizes.hunter} {...{ data, mapType, onLoad }} />;
  const size = sizes[isVehicle(data) ? 'vehicle' : 'device'];
  return <DeviceHead showBattery={false} {...{ data, size, mapType, isBarking, onLoad }} />;
};

type Props = { subject: HunterData; point: HistoryPoint };

const Replayed = ({ subject, point }: Props) => {
  // A pace of 0 or none gives a glide of 1000.
  const pace = useAppSelector(state => state.hunterInfoReducer.historyMotionSpeed);
  // The hook stands before the condition because it must run on every draw.
  const isBarking = useBarking(point) && !subject.isMy;
  const { onLoad, ...picture } = useMarkerPicture('', isBarking);
  return (
    <Marker
      isSteady
      coordinate={point}
      glide={pace || 1000}
      zIndex={MARKER_ORDER.barking}
      {...picture}
    >
      <Head {...{ subject, isBarking, onLoad }} />
    </Marker>
  );
};

/**
 * The head of the dog, vehicle or hunter whose past route is shown, at the chosen point of the
 * route.
 */
export const HistoryActiveDevice = () => {
  const subject = useAppSelector(state => state.hunterInfoReducer.hunterData);
  // Undefined without a route or with an index past its end; then no marker is drawn.
  const point = useAppSelector(({ hunterInfoReducer }) => {
    const { historyData, historyActiveIndex } = hunterInfoReducer;
    return historyData[0]?.coords[historyActiveIndex];
  });
  return subject && point && <Replayed subject={subject} point={point} />;
};
