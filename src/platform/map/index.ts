export { MapView } from './MapView';
export { Marker } from './Marker';
export { MarkerPhoto } from './MarkerPhoto';
export type * from './map.types';
export { useMarkerPicture } from './markerPicture';
export { redrawMarkers } from './redraws';
export { Circle, Polygon, Polyline } from './shapes';
export { TileOverlay } from './TileOverlay';
