import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { setMapLoaded } from '../setters';
import { fitTo, move, placeOf } from './places';
import type { CameraStep } from './records';

const FIRST_PADDING = { top: 60, right: 100, bottom: 80, left: 100 };
const HISTORY_PANEL = 200;

/** Degrees by which a replayed point stands above the centre. */
const LIFT = 0.00008755706517717955;

/** The first sight after signing in is where the dogs are. */
export const fitDevices: CameraStep = (_, { mapLoaded, devices }) =>
  mapLoaded || devices.length === 0
    ? undefined
    : {
        actions: [setMapLoaded()],
        commands: fitTo(
          devices.map(({ position }) => placeOf(position)),
          FIRST_PADDING,
        ),
      };

export const fitHistory: CameraStep = (previous, { historyRoute }) =>
  historyRoute && historyRoute !== previous.historyRoute
    ? { commands: fitTo(historyRoute.coords, { bottom: HISTORY_PANEL }, 500) }
    : undefined;

export const goToHistoryPoint: CameraStep = (previous, { historyRoute, historyActiveIndex }) => {
  const point = historyRoute?.coords[historyActiveIndex];
  if (!point || historyActiveIndex === previous.historyActiveIndex) return;
  const { latitude, longitude } = point;
  return { commands: [move({ latitude: latitude - LIFT, longitude }, 950, {})] };
};

const aboveTabs = { bottom: NAVIGATION_BOTTOM_TABS_HEIGHT };

/** The outline stays among the route's parameters, so only another one counts. */
export const fitRedirectedOutline: CameraStep = (previous, { geofenceForRedirect = [] }) =>
  JSON.stringify(geofenceForRedirect) === JSON.stringify(previous.geofenceForRedirect ?? [])
    ? undefined
    : { commands: fitTo(geofenceForRedirect, aboveTabs) };

export const fitRoutePoints: CameraStep = (_, { fitToCoordinates }) =>
  fitToCoordinates && {
    commands: [...fitTo(fitToCoordinates, aboveTabs), { do: 'forgetRouteFit' }],
  };
