import { findHunter, findTracker } from '../../devices/models';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { setMapLoaded } from '../setters';
import { fitTo, moveCloseTo, placeOf, showLand } from './places';
import type { CameraCommand, CameraInputs, CameraStep } from './records';

const FIRST_PADDING = { top: 60, right: 100, bottom: 80, left: 100 };
/**
 * Keeps the route clear of the buttons. The map is lifted by half the panel's height, so both the
 * top and the bottom need room.
 */
const HISTORY_PADDING = { top: 230, right: 75, bottom: 150, left: 30 };

const fitAll = ({ devices }: CameraInputs): CameraCommand[] => {
  const places = devices.map(({ position }) => placeOf(position));
  const commands = fitTo(places, FIRST_PADDING);
  return commands.length > 0 ? [...commands, { do: 'noteOwnMove' }] : [];
};

/** Whoever was pressed before the first map came is shown close up. */
const goToPressed = ({ devices, activeTracking: { type, id } }: CameraInputs) => {
  const find = { device: findTracker, hunter: findHunter, myLocation: () => undefined };
  const place = type && placeOf(find[type](devices, id)?.position);
  return place ? [moveCloseTo(place, 450)] : [];
};

/** After signing in the map first goes to the dogs, unless the user has looked elsewhere since. */
export const fitDevices: CameraStep = (_, next) => {
  const { mapLoaded, devices, activeTracking, isLookingElsewhere } = next;
  if (mapLoaded || devices.length === 0) return;
  const show = activeTracking.type ? goToPressed : fitAll;
  return { actions: [setMapLoaded()], commands: isLookingElsewhere ? [] : show(next) };
};

export const fitHistory: CameraStep = (previous, { historyRoute }) =>
  historyRoute && historyRoute !== previous.historyRoute
    ? { commands: fitTo(historyRoute.coords, HISTORY_PADDING, 500) }
    : undefined;

type ShownHistory = Pick<CameraInputs, 'historyRoute' | 'historyActiveIndex'>;

export const historyPointOf = ({ historyRoute, historyActiveIndex }: ShownHistory) =>
  historyRoute?.coords[historyActiveIndex];

/**
 * Follows the replay of a past route. The map only moves when the point comes near the edge, as a
 * map that moves at each step is hard to watch.
 */
export const goToHistoryPoint: CameraStep = (previous, next) =>
  historyPointOf(next) && next.historyActiveIndex !== previous.historyActiveIndex
    ? { commands: [{ do: 'keepInSight', duration: 950 }] }
    : undefined;

const aboveTabs = { bottom: NAVIGATION_BOTTOM_TABS_HEIGHT };

/**
 * Shows the outline given with the route. It stays among the route's parameters, so only a changed
 * outline counts.
 */
export const fitRedirectedOutline: CameraStep = (previous, { geofenceForRedirect = [] }) =>
  JSON.stringify(geofenceForRedirect) === JSON.stringify(previous.geofenceForRedirect ?? [])
    ? undefined
    : { commands: showLand(geofenceForRedirect, aboveTabs) };

export const fitRoutePoints: CameraStep = (_, { fitToCoordinates }) =>
  fitToCoordinates && {
    commands: [...showLand(fitToCoordinates, aboveTabs), { do: 'forgetRouteFit' }],
  };
