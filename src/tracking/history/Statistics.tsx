/*
 * Shows the figures of a route, most of them as they were loaded; the average speed is worked out
 * here, and the time follows the playback. People get no figures about barking.
 */
import { Figure, Figures } from '../../devices/panel/Figure';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import type { HistoryPoint, HistoryRoute } from '../records';
import { pointClock } from './span';

/**
 * The mean over the points, whatever time lies between them: 18.52, 9.26 and 18.52 give 15. It
 * needs at least one point, or it would divide by zero.
 */
const averageSpeed = (coords: HistoryPoint[]) =>
  Math.round(coords.reduce((sum, { speed }) => sum + speed, 0) / coords.length);

/**
 * Counted from zero in UTC, or the phone's time zone would add its hours: 3725 gives 01:02:05.
 */
const duration = (seconds: number) => dayjs.utc(0).add(seconds, 'second').format('HH:mm:ss');

type Props = { route: HistoryRoute; position: number; isPerson: boolean };

export const Statistics = ({ route, position, isPerson }: Props) => {
  const { t } = useTranslation();
  const { coords, totalDistance, topSpeed, barkingTime, bpm } = route;
  const kmh = ` ${t('deviceAttributes.attr.kmh')}`;
  return (
    <>
      <Figures>
        <Figure label={t('positionTime')} value={pointClock(coords[position]?.time) || 0} />
        <Figure label={t('distance')} value={totalDistance} unit=" km" />
      </Figures>
      {!isPerson && (
        <Figures>
          <Figure label={t('barkTime')} value={duration(barkingTime || 0)} />
          <Figure label={t('barkFrequency')} value={bpm} />
        </Figures>
      )}
      <Figures>
        <Figure label={t('topSpeed')} value={topSpeed} unit={kmh} />
        <Figure label={t('averageSpeed')} value={averageSpeed(coords)} unit={kmh} />
      </Figures>
    </>
  );
};
