import type { Point } from '../../resources/utils/geometry';
import type { NotificationRecord } from '../records';

/** How the map goes to what a notification tells of. */
export type MapVisits = {
  onMapShow: (point: Point) => void;
  onMapShowGeofence: (outline: Point[]) => void;
};

/** What the list gives to each of its rows. */
export type RowProps = MapVisits & {
  data: NotificationRecord;
  /** It is the one that is open. */
  active: boolean;
  isFirst: boolean;
  isLast: boolean;
  /** Opens the row of this notification; 0 closes the one that is open. */
  onPress: (id: number) => void;
  onDismiss: (notification: NotificationRecord) => void;
};
