/*
 * Turns a list of located hunters into markers that share one size, label switch and map type from
 * the store.
 */
import type { LocatedDevice } from '../../devices/records';
import { useAppSelector } from '../../store/hooks';
import { HunterMarker } from './HunterMarker';

type Props = {
  hunters: LocatedDevice[];
  now?: number;
  onPress: (hunter: LocatedDevice) => void;
};

/** The fellow hunters. */
export const HunterHeads = ({ hunters, now, onPress }: Props) => {
  const size = useAppSelector(state => state.settingsReducer.markersSize.hunter);
  const showLabel = useAppSelector(state => state.settingsReducer.markerLabel.hunter);
  // Anything but true, such as undefined, counts as no connection.
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection) === true;
  const mapType = useAppSelector(state => state.mapReducer.mapType);
  // The time is held back while labels are off, because nothing else here needs it.
  return hunters.map(hunter => (
    <HunterMarker
      key={hunter.id}
      device={hunter}
      now={showLabel ? now : undefined}
      {...{ size, showLabel, isConnected, mapType, onPress }}
    />
  ));
};
