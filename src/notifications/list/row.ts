import type { Point } from '../../resources/utils/geometry';
import type { NotificationRecord } from '../records';

/** Functions that move the map to the place or the area of which a notification tells. */
export type MapVisits = {
  onMapShow: (point: Point) => void;
  onMapShowGeofence: (outline: Point[]) => void;
};

/** The props of every row of the list. */
export type RowProps = MapVisits & {
  data: NotificationRecord;
  /** Whether this row is open. */
  active: boolean;
  isFirst: boolean;
  isLast: boolean;
  /** Opens the notification with this id; 0 closes the open one. */
  onPress: (id: number) => void;
  onDismiss: (notification: NotificationRecord) => void;
};
