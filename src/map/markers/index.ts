export { ClusteredMapView } from './ClusteredMapView';
export { BARKING_TIMEOUT, LABEL_OFFSET } from './constants';
export { DeviceHead } from './DeviceHead';
export { HunterHead } from './HunterHead';
export { MarkerRedraws } from './MarkerRedraws';
export { MyMarker } from './MyMarker';
