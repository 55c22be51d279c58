/*
 * Turns a list of located devices into markers, with sizes and label switches from the settings
 * and the barking state looked up by device id.
 */
import { isVehicle } from '../../devices/models';
import type { LocatedDevice } from '../../devices/records';
import { useAppSelector } from '../../store/hooks';
import { DeviceMarker } from './DeviceMarker';
import { useBarking } from './useBarking';

type Props = {
  devices: LocatedDevice[];
  heading: number;
  now?: number;
  onPress: (device: LocatedDevice) => void;
};

/** The dogs and vehicles. */
export const DeviceHeads = ({ devices, heading, now, onPress }: Props) => {
  const { markersSize, markerLabel } = useAppSelector(state => state.settingsReducer);
  const mapType = useAppSelector(state => state.mapReducer.mapType);
  // A set of ids, asked once here for the whole list instead of in each marker.
  const barking = useBarking();
  // Without labels the passing time draws nothing.
  const labelled = (showLabel: boolean) => ({ showLabel, now: showLabel ? now : undefined });
  // Prepared once per draw; each device then picks the set of its kind.
  const kinds = {
    dog: { size: markersSize.device, ...labelled(markerLabel.dog) },
    vehicle: { size: markersSize.vehicle, ...labelled(markerLabel.vehicle) },
  };
  // Keyed by id, so a marker keeps its state when the list changes order.
  return devices.map(device => (
    <DeviceMarker
      key={device.id}
      isBarking={barking.has(device.id)}
      {...kinds[isVehicle(device) ? 'vehicle' : 'dog']}
      {...{ device, heading, mapType, onPress }}
    />
  ));
};
