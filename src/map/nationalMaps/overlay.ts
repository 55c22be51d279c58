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

/** The only tiles over the maps that the phone itself draws. */
const linesAlone: Layers = {
  from: fromBackend,
  properties: 'cadaster-se,cadaster-fi,cadaster-fr,cadaster-no',
};

/** From this zoom on property lines are more than a blur. */
const LINES_FROM = 13;

/** The tiles that lie over the map's own ground, if any. */
export const tileOverlay$ = ({ mapReducer, userReducer }: RootState): TileOverlayProps | null => {
  const { mapType, zoom, mapFilters, WMSCachingEnabled, WMSOfflineMode } = mapReducer;
  const hasLines = mapFilters.includes(mapFilterValues.properties);
  const { from, ground, properties } = isBase(mapType) ? linesAlone : layersOf[mapType];
  const layers = [ground, hasLines && zoom >= LINES_FROM && properties].filter(Boolean).join(',');
  const folder = ground ? `topo/${mapType}${hasLines ? '_W_CADASTER' : ''}` : 'cadaster';
  if (!layers) return null;
  return {
    urlTemplate: from(layers),
    tileSize: mapType === 'TOPOGRAPHIC' && zoom >= 16 ? 256 : 512,
    tileCachePath: WMSCachingEnabled ? `${tileFolder.path}/${folder}` : undefined,
    offlineMode: WMSOfflineMode,
    token: METRIA_KEY,
    userId: userReducer.data.id,
  };
};
