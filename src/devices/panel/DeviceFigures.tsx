/*
 * Shows a tracker's speed, its distance from the phone and, as third figure, a vehicle's total
 * mileage or a dog's bark rate. Position and speed come with the record, the phone's place and the
 * bark reports from the store. Values are rounded and given units here; `Figure` only fits them
 * into the tile.
 */
import { useEffect, useRef, useState } from 'react';
import { BARKING_TIMEOUT, SPEED_COEFFICIENT } from '../../map/constants';
import { useTranslation } from '../../resources/i18n';
import { distance, type Point } from '../../resources/utils';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { ShownRecord } from '../../tracking/records';
import { isVehicle, VINTO } from '../models';
import { updateBarkingDevicesBpm } from '../setters';
import { Figure, Figures } from './Figure';

type Props = { device: ShownRecord };

/** Barks a minute; 0 when no report has come for a while. */
const useBarkRate = (id?: number) => {
  const dispatch = useAppDispatch();
  const barks = useAppSelector(({ devicesReducer }) => devicesReducer.barkingDevicesBpm);
  const [rate, setRate] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const bpm = barks.find(({ device_id }) => device_id === id)?.bpm;
    // Without a usable report the last rate and its running timer are left alone, so a report of 0
    // doesn't clear the figure before the timeout.
    if (!id || !bpm || bpm < 0) return;
    setRate(bpm);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setRate(0);
      dispatch(updateBarkingDevicesBpm(id, false));
    }, BARKING_TIMEOUT);
  }, [dispatch, barks, id]);
  // Kept apart from the effect above: a cleanup there would run at every change of the reports and
  // could stop the timer without a new one, leaving an old rate on show.
  useEffect(() => () => clearTimeout(timer.current), []);
  return rate;
};

type Place = Partial<Point> | null;

/**
 * Absent or zero coordinates count as no place.
 */
const isPlace = (place?: Place): place is Point => Boolean(place?.latitude && place.longitude);

/** How far two places are apart. A distance too short to measure is "<20". */
export const farOff = (one?: Place, other?: Place) => {
  if (!isPlace(one) || !isPlace(other)) return { value: 0 };
  const metres = distance(one, other);
  // 1534 metres give "1.53" km, exactly 1000 still give 1000 meters, and 20 give "<20".
  if (metres > 1000) return { value: (metres / 1000).toFixed(2), unit: 'km' } as const;
  return { value: metres > 20 ? Math.round(metres) : '<20', unit: 'meters' } as const;
};

/**
 * Rounds to a tenth: 12345 metres become 123 hundreds, then 12.3. Zero and a missing value both
 * give "-".
 */
const kilometres = (metres?: number) => (metres ? Math.round(metres / 100) / 10 : '-');

const BarkRate = ({ device: { id, model } }: Props) => {
  const { t } = useTranslation();
  const rate = useBarkRate(id);
  const canCount = model === VINTO;
  return <Figure value={canCount ? rate : '-'} label={t('bpm')} isIdle={!canCount} />;
};

export const DeviceFigures = ({ device }: Props) => {
  const { t } = useTranslation();
  const phone = useAppSelector(({ mapReducer }) => mapReducer.currentPosition);
  const { position } = device;
  const { value, unit } = farOff(position, phone);
  // A missing speed counts as 0, a negative one is raised to 0, and fractions are cut off.
  const speed = Math.max(0, Math.floor((position?.speed ?? 0) * SPEED_COEFFICIENT));
  return (
    <Figures>
      <Figure value={speed} unit={` ${t('deviceAttributes.attr.kmh')}`} label={t('speed')} />
      <Figure value={value} unit={unit && t(unit)} label={t('distance')} />
      {isVehicle(device) ? (
        <Figure
          value={kilometres(position?.attributes?.totalDistance)}
          unit="km"
          label={t('totalMileage')}
        />
      ) : (
        <BarkRate device={device} />
      )}
    </Figures>
  );
};
