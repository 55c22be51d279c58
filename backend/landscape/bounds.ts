/** EPSG:3857 metres. */
export interface Bounds {
  west: number;
  south: number;
  east: number;
  north: number;
}
