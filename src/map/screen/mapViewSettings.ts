import type { BaseMapType } from '../../platform/map';
import type { RootState } from '../../store/types';
import type { MapType } from '../records';

const ownGrounds: MapType[] = ['standard', 'satellite', 'terrain', 'hybrid'];

/** The national maps are tiles laid over the satellite picture. */
const baseOf = (type: MapType) => (ownGrounds.includes(type) ? (type as BaseMapType) : 'satellite');

export const mapViewSettings = ({
  mapReducer,
  settingsReducer,
  userReducer,
  tagReducer,
  hunterInfoReducer,
}: RootState) => {
  const isDrawing = userReducer.editingGeoFenceStatus || tagReducer.isCreating;
  return {
    mapType: baseOf(mapReducer.mapType),
    rotateEnabled: mapReducer.rotateEnabled,
    // With the compass the map stays around the user, unless he has to reach another place.
    scrollEnabled:
      !settingsReducer.showCompassHeading || isDrawing || hunterInfoReducer.historyPanelStatus,
    moveOnMarkerPress: userReducer.editingGeoFence.coordinates.length === 0,
  };
};

const europe = { latitude: 52.5, longitude: 19.2, latitudeDelta: 8.5, longitudeDelta: 8.5 };

export const firstRegion = ({ mapReducer }: RootState) =>
  mapReducer.region?.latitude ? mapReducer.region : europe;
