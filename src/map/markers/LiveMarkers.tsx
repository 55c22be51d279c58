import { type RefObject, useState } from 'react';
import type { LocatedDevice } from '../../devices/records';
import { filteredDogDevices$, filteredHunterDevices$ } from '../../devices/selectors';
import { type MapViewHandle, Polyline } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { mapHeading } from '../camera/mapHeading';
import { useCompassHeading } from '../position/useCompass';
import { pressCluster, pressDevice, pressMe } from '../presses';
import { mapFilterValues } from '../records';
import { useAgeClock } from './age';
import { ClusteredMarker } from './ClusteredMarker';
import { type Cluster, type Grouped, groupMarkers, indexOf, placeOn } from './clusters';
import { DeviceHeads } from './DeviceMarker';
import { HunterHeads } from './HunterMarker';
import { UserMarker } from './UserMarker';

/** Everybody whom the map shows, gathered in groups where the user wants it and the room is short. */
const useShownMarkers = (): Grouped & { allowSpread: () => void } => {
  const layers = useAppSelector(state => state.mapReducer.mapFilters);
  const trackers = useAppSelector(filteredDogDevices$);
  const hunters = useAppSelector(filteredHunterDevices$);
  const position = useAppSelector(state => state.mapReducer.currentPosition);
  // Without groups a new view changes nothing.
  const region = useAppSelector(({ settingsReducer, mapReducer }) =>
    settingsReducer.mapClusters ? mapReducer.region : null,
  );
  const [maySpread, setMaySpread] = useState(false);

  const me = typeof position?.latitude === 'number' ? position : null;
  const devices = [
    ...(layers.includes(mapFilterValues.korvalun) ? trackers : []),
    ...(layers.includes(mapFilterValues.team) ? hunters : []),
  ];
  const index = region && indexOf(devices, me);
  const shown = index
    ? groupMarkers(index, me, region, maySpread)
    : { devices, me, clusters: [], threads: new Map() };
  return { ...shown, allowSpread: () => setMaySpread(true) };
};

type Props = { map: RefObject<MapViewHandle | null> };

/** Everybody on the move. */
export const LiveMarkers = ({ map }: Props) => {
  const dispatch = useAppDispatch();
  const now = useAgeClock();
  const turnedTo = mapHeading.useValue();
  const heading = useCompassHeading() ?? turnedTo;
  const isGrouping = useAppSelector(state => state.settingsReducer.mapClusters);
  const { devices, me, clusters, threads, allowSpread } = useShownMarkers();

  // One and the same function for the memoised heads.
  const press = useFn((device: LocatedDevice) => {
    dispatch(pressDevice(device));
  });
  const openCluster = (cluster: Cluster) => {
    if (dispatch(pressCluster(cluster, map.current))) allowSpread();
  };

  return (
    <>
      <DeviceHeads
        devices={devices.filter(({ hunter }) => !hunter)}
        {...{ threads, heading, now }}
        onPress={press}
      />
      <HunterHeads
        hunters={devices.filter(({ hunter }) => hunter)}
        {...{ threads, now }}
        onPress={press}
      />
      {me && (
        <UserMarker
          position={me}
          place={placeOn(threads, me)}
          heading={heading}
          isPlain={isGrouping}
          onPress={() => dispatch(pressMe(me))}
        />
      )}
      {clusters.map(cluster => (
        <ClusteredMarker key={cluster.id} cluster={cluster} onPress={openCluster} />
      ))}
      {[...threads.values()].map(ends => (
        <Polyline
          key={`${ends[1].latitude} ${ends[1].longitude}`}
          coordinates={ends}
          strokeColor={colors.redLight}
          strokeWidth={1}
        />
      ))}
    </>
  );
};
