import { type RefObject, useEffect } from 'react';
import { MapView, type MapViewHandle, type MapViewProps } from '../../platform/map';
import { MapManager } from '../managers';
import { LiveMarkers } from './LiveMarkers';

/** Degrees: how close the map goes to one marker. */
const CLOSE_UP = 0.0008;

type Props = MapViewProps & { ref: RefObject<MapViewHandle | null> };

/** The map with everybody who moves on it. The other screens reach it through `MapManager`. */
export const ClusteredMapView = ({ ref: map, children, ...settings }: Props) => {
  useEffect(() => {
    MapManager.ref = {
      scaleToMarker: point =>
        map.current?.animateToRegion(
          { ...point, latitudeDelta: CLOSE_UP, longitudeDelta: CLOSE_UP },
          300,
        ),
      fitToCoordinates: (points, options) => map.current?.fitToCoordinates(points, options),
      resetHiddenCluster: () => undefined,
    };
  }, [map]);
  return (
    <MapView ref={map} {...settings}>
      {children}
      <LiveMarkers map={map} />
    </MapView>
  );
};
