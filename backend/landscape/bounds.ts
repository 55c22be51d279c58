/** A piece of the map in Web Mercator metres (EPSG:3857). */
export interface Bounds {
  west: number;
  south: number;
  east: number;
  north: number;
}
