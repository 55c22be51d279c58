import type { RefObject } from 'react';
import type { LocatedDevice } from '../../devices/records';
import { type MapViewHandle, Polyline } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { useCompassHeading } from '../screen/useCompass';
import { useAgeClock } from './age';
import { ClusteredMarker } from './ClusteredMarker';
import type { Cluster } from './clusters';
import { DeviceHeads } from './DeviceHeads';
import { HunterHeads } from './HunterHeads';
import { pressCluster } from './pressCluster';
import { pressDevice, pressMe } from './presses';
import { UserMarker } from './UserMarker';
import { useShownMarkers } from './useShownMarkers';

type Props = { map: RefObject<MapViewHandle | null> };

const Markers = ({ map }: Props) => {
  const dispatch = useAppDispatch();
  const now = useAgeClock();
  const heading = useCompassHeading() ?? 0;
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
        {...{ heading, now }}
        onPress={press}
      />
      <HunterHeads hunters={devices.filter(({ hunter }) => hunter)} now={now} onPress={press} />
      {me && (
        <UserMarker
          position={me}
          heading={heading}
          isPlain={isGrouping}
          onPress={place => dispatch(pressMe(place))}
        />
      )}
      {clusters.map(cluster => (
        <ClusteredMarker key={cluster.id} cluster={cluster} onPress={openCluster} />
      ))}
      {threads.map(ends => (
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

/** Everybody on the move; a past route that is looked at takes their place. */
export const LiveMarkers = (props: Props) => {
  const isHistoryOpen = useAppSelector(state => state.hunterInfoReducer.historyPanelStatus);
  return isHistoryOpen ? null : <Markers {...props} />;
};
