/*
 * Tells whether the map is the current route, and answers false until navigation is ready.
 */
import { navigationRef } from '../resources/navigation';

export const isMapInFront = () =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'Map';
