import type { RefObject } from 'react';
import type { LocatedDevice } from '../../devices/records';
import { type MapViewHandle, Polyline } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { useCenterMenu } from '../centreMenu';
import type { OwnPosition } from '../records';
import { useAgeClock } from './age';
import { ClusteredMarker } from './ClusteredMarker';
import type { Cluster } from './clusters';
import { DeviceHeads } from './DeviceHeads';
import { HunterHeads } from './HunterHeads';
import { pressCluster } from './pressCluster';
import { pressDevice, pressMe } from './presses';
import { UserMarker } from './UserMarker';
import { useRedrawRequests } from './useRedrawRequests';
import { useShownMarkers } from './useShownMarkers';

type Props = {
  map: RefObject<MapViewHandle | null>;
  /** What is up on the map, in degrees. */
  heading: number;
};

const Markers = ({ map, heading }: Props) => {
  const dispatch = useAppDispatch();
  const { setMenuStatus } = useCenterMenu();
  const now = useAgeClock();
  const isGrouping = useAppSelector(state => state.settingsReducer.mapClusters);
  const { devices, me, clusters, threads, allowSpread } = useShownMarkers();
  useRedrawRequests();

  // One and the same function for the memoised heads.
  const press = useFn((device: LocatedDevice) => {
    setMenuStatus(false);
    dispatch(pressDevice(device));
  });
  const pressDot = (position: OwnPosition) => {
    setMenuStatus(false);
    dispatch(pressMe(position));
  };
  const openCluster = (cluster: Cluster) => {
    setMenuStatus(false);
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
      {me && <UserMarker position={me} heading={heading} isPlain={isGrouping} onPress={pressDot} />}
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
