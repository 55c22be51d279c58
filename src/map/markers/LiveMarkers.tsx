/*
 * Gathers everyone to be shown from the store, groups them if the settings ask for it, and draws
 * heads, the user, groups and connecting lines. Dogs, vehicles, hunters and the user go through
 * grouping together, so a group can mix them. Presses leave as store actions; the answer to a
 * press on a group can come back as leave to spread its members, which changes the next grouping.
 */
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

/**
 * Everybody whom the map shows. With grouping on, neighbours without room are gathered in groups.
 */
const useShownMarkers = (): Grouped & { allowSpread: () => void } => {
  const layers = useAppSelector(state => state.mapReducer.mapFilters);
  const trackers = useAppSelector(filteredDogDevices$);
  const hunters = useAppSelector(filteredHunterDevices$);
  const position = useAppSelector(state => state.mapReducer.currentPosition);
  // The region only matters for groups. Without them a moved map must not redraw the markers.
  const region = useAppSelector(({ settingsReducer, mapReducer }) =>
    settingsReducer.mapClusters ? mapReducer.region : null,
  );
  // Starts as false and is only ever set to true, so the leave to spread lasts until the component
  // is removed.
  const [maySpread, setMaySpread] = useState(false);

  // Checks the type because latitude 0 is a valid place that a test for truth would drop.
  const me = typeof position?.latitude === 'number' ? position : null;
  // Layers are applied before grouping, so hidden heads don't count towards a group.
  const devices = [
    ...(layers.includes(mapFilterValues.korvalun) ? trackers : []),
    ...(layers.includes(mapFilterValues.team) ? hunters : []),
  ];
  // Without a region there is no index, and everyone is drawn singly with no offsets.
  const index = region && indexOf(devices, me);
  const shown = index
    ? groupMarkers(index, me, region, maySpread)
    : { devices, me, clusters: [], offsets: new Map() };
  return { ...shown, allowSpread: () => setMaySpread(true) };
};

type Props = { map: RefObject<MapViewHandle | null> };

/** The markers of all dogs, vehicles and hunters at their present positions. */
export const LiveMarkers = ({ map }: Props) => {
  const dispatch = useAppDispatch();
  const now = useAgeClock();
  const turnedTo = mapHeading.useValue();
  // The compass goes first and the map's turn is the fallback. A compass heading of 0 is north and
  // is kept, since ?? passes over only null and undefined.
  const heading = useCompassHeading() ?? turnedTo;
  const isGrouping = useAppSelector(state => state.settingsReducer.mapClusters);
  const { devices, me, clusters, offsets, allowSpread } = useShownMarkers();

  // Always the same function, because a new one would redraw every memoised marker.
  const press = useFn((device: LocatedDevice) => {
    dispatch(pressDevice(device));
  });
  // May be new on every draw, because the markers of groups aren't memoised.
  const openCluster = (cluster: Cluster) => {
    // The dispatch returns the action's own result, and a true one allows spreading.
    if (dispatch(pressCluster(cluster, map.current))) allowSpread();
  };

  // Grouping returns one mixed list, which the hunter flag splits again here. Each offset holds
  // the ends of one line, and the second end serves as its key.
  return (
    <>
      <DeviceHeads
        devices={devices.filter(({ hunter }) => !hunter)}
        {...{ offsets, heading, now }}
        onPress={press}
      />
      <HunterHeads
        hunters={devices.filter(({ hunter }) => hunter)}
        {...{ offsets, now }}
        onPress={press}
      />
      {me && (
        <UserMarker
          position={me}
          place={placeOn(offsets, me)}
          heading={heading}
          isPlain={isGrouping}
          onPress={() => dispatch(pressMe(me))}
        />
      )}
      {clusters.map(cluster => (
        <ClusteredMarker key={cluster.id} cluster={cluster} onPress={openCluster} />
      ))}
      {[...offsets.values()].map(ends => (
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
