import { BASE_URL, METRIA_KEY, METRIA_URL } from '../../api/config';
import type { BaseMapType, TileOverlayProps } from '../../platform/map';
import { tileFolder } from '../../platform/tileFolder';
import type { RootState } from '../../store/types';
import { type MapType, mapFilterValues } from '../records';

const baseTypes: MapType[] = ['standard', 'satellite', 'terrain', 'hybrid'];

const isBase = (type: MapType): type is BaseMapType => baseTypes.includes(type);

/** The ground that the map itself draws: the other maps are tiles laid over the satellite picture. */
export const baseOf = (type: MapType) => (isBase(type) ? type : 'satellite');

const box = 'bbox={minX},{minY},{maxX},{maxY}';
const size = 'width={width}&height={height}';

const fromMetria = (layers: string) =>
  `${METRIA_URL}?${box}&format=image/jpeg&request=GetMap&version=1.3.0&layers=${layers}&${size}&crs=EPSG:3857`;

const fromBackend = (layers: string) =>
  `${BASE_URL}tilecache/wms?request=GetMap&version=1.3.0&crs=EPSG:3857&styles=&${box}&${size}&layers=${layers}&format=image/png&transparent=true`;

type Layers = { from: (layers: string) => string; ground?: string; properties: string };

const layersOf: Record<Exclude<MapType, BaseMapType>, Layers> = {
  TOPOGRAPHIC_SE: { from: fromMetria, ground: 'Jaktkarta', properties: 'Jaktkarta_fastigheter' },
  ORTHOPHOTO_SE: {
    from: fromMetria,
    ground: 'orto_farg_kombinerad,Hojdkurvor_ljus',
    properties: 'Jaktkarta_fastigheter',
  },
  TOPOGRAPHIC_NO: { from: fromBackend, ground: 'topo-no', properties: 'cadaster-no' },
  TOPOGRAPHIC_FI: { from: fromBackend, ground: 'topo-fi', properties: 'cadaster-fi' },
  TOPOGRAPHIC: {
    from: fromBackend,
    ground: 'otm',
    properties: 'cadaster-fr,cadaster-fi,cadaster-no,cadaster-se',
  },
};

/** Property lines are the only tiles that are laid over the phone's own maps. */
const linesAlone: Layers = {
  from: fromBackend,
  properties: 'cadaster-se,cadaster-fi,cadaster-fr,cadaster-no',
};

/** From this zoom on property lines are more than a blur. */
const LINES_FROM = 13;

/**
 * The tiles over the map's own ground and the folders in which they are kept; null without tiles.
 */
const describe = ({ mapReducer, userReducer }: RootState) => {
  const { mapType, zoom, mapFilters } = mapReducer;
  const hasLines = mapFilters.includes(mapFilterValues.properties) && zoom >= LINES_FROM;
  const { from, ground, properties } = isBase(mapType) ? linesAlone : layersOf[mapType];
  const layers = [ground, hasLines && properties].filter(Boolean).join(',');
  if (!layers) return null;
  const [plain, lined] = [`topo/${mapType}`, `topo/${mapType}_W_CADASTER`];
  const [folder, other] = hasLines ? [lined, plain] : [plain, lined];
  return {
    folder: `${tileFolder.path}/${ground ? folder : 'cadaster'}`,
    other: ground && `${tileFolder.path}/${other}`,
    overlay: {
      urlTemplate: from(layers),
      tileSize: mapType === 'TOPOGRAPHIC' && zoom >= 16 ? 256 : 512,
      token: METRIA_KEY,
      userId: userReducer.data.id,
    },
  };
};

/** The tiles that come from the network; null in offline mode. */
export const tileOverlay$ = (state: RootState): TileOverlayProps | null => {
  const { WMSCachingEnabled, WMSOfflineMode } = state.mapReducer;
  const described = WMSOfflineMode ? null : describe(state);
  if (!described) return null;
  const { overlay, folder } = described;
  return { ...overlay, tileCachePath: WMSCachingEnabled ? folder : undefined };
};

/**
 * The tiles that the phone has kept, for a map without a network. Tiles without property lines
 * stand in for tiles with lines, and the other way round, as both are better than no map.
 */
export const keptOverlay$ = (state: RootState): TileOverlayProps | null => {
  const isOffline =
    state.mapReducer.WMSOfflineMode || state.settingsReducer.hasNetworkConnection === false;
  const described = isOffline ? describe(state) : null;
  if (!described) return null;
  const { overlay, folder, other } = described;
  const spare = other ? { path: other, from: LINES_FROM } : undefined;
  return { ...overlay, tileCachePath: folder, offlineMode: true, spare };
};
