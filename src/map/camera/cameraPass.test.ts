/*
 * Checks which camera commands follow from the difference between two sets of inputs. Most of the
 * checks are table cases: each lays a small change over a calm state, and the resulting commands
 * are turned into short texts and compared in order. Two further tests build their inputs from
 * store states instead, to see that a handled request isn't answered again and that land shown
 * early isn't left when devices arrive. No map is drawn, since cameraPass gives its commands back
 * as plain data.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import {
  setAnimateToNewTagPosition,
  setCreatingStatusTagAction,
  setNewTagData,
} from '../../annotations/setters';
import { rootReducer } from '../../app/rootReducer';
import { newStore } from '../../app/testKit';
import type { DeviceRecord } from '../../devices/records';
import { GET_DEVICES } from '../../devices/records';
import { setActiveDevice } from '../../devices/setters';
import type { RootState } from '../../store/types';
import { setMapCenteringInProgress, setMapCenteringType } from '../setters';
import { cameraPass } from './cameraPass';
import { readInputs } from './inputs';
import { leaveEverybody } from './leaveEverybody';
import type { CameraCommand, CameraInputs } from './records';

const bella: DeviceRecord = { id: 7, name: 'Bella', position: { latitude: 59.3, longitude: 18.1 } };
/**
 * The device's id and the user's differ on purpose: as a hunter she is followed, and as a team
 * member selected, by user_id 42, not by 10.
 */
const karin: DeviceRecord = {
  id: 10,
  name: 'Karin',
  hunter: true,
  user_id: 42,
  position: { latitude: 59.4, longitude: 18.2 },
};
/**
 * Has a position record but no coordinates. The first fit therefore counts 2 points for three
 * devices, and asking for this one shows it without moving the map.
 */
const asleep: DeviceRecord = { id: 8, name: 'Rex', position: {} };
const home = { latitude: 59.5, longitude: 18.3 };
const corners = [home, { latitude: 59.6, longitude: 18.4 }];

/**
 * With mapLoaded true, the first fit to all devices is out of play. The cases about the first
 * devices set it to false in the later state.
 */
const calm: CameraInputs = {
  devices: [bella, karin, asleep],
  ownPosition: home,
  userId: 1,
  mapLoaded: true,
  activeTracking: { type: null, id: null },
  compassHeading: null,
  rotateEnabled: false,
  isLookingElsewhere: false,
  mapCenteringInProgress: false,
  mapCenteringType: null,
  activeDevice: null,
  selectedTeamMember: null,
  outline: corners,
  geofences: [{ id: 1, name: 'Ground', area: 'POLYGON((59.5 18.3, 59.6 18.4))' }],
  newTagToShow: null,
  historyActiveIndex: 0,
};

/**
 * The earlier state is calm with `before` laid over it, and the later one has `change` on top of
 * both. What `before` sets thus holds in both states, unless `change` names it again: a heading of
 * 80 before and 90 in the change is a turn from 80 to 90.
 */
const pass = (change: Partial<CameraInputs>, before: Partial<CameraInputs> = {}) =>
  cameraPass({ ...calm, ...before }, { ...calm, ...before, ...change });

/** A command as short text, "59.3 18.1 x17" or "fit 3", with what the user sees of it. */
const brief = (command: CameraCommand) => {
  // Delay, padding and duration are left out of the text, so the cases don't check them.
  if (command.do === 'fit') return `fit ${command.points.length}`;
  if (command.do === 'show') return `show ${command.who === 'me' ? 'me' : command.who.name}`;
  if (command.do === 'turnNorth') return 'north up';
  if (command.do !== 'move') return command.do;
  const { center, zoom, heading } = command.camera;
  if (!center) return 'nowhere';
  // A heading of 0 adds nothing to the text, just like a missing one.
  const turned = heading ? ` turned ${heading}` : '';
  return `${center.latitude.toFixed(1)} ${center.longitude.toFixed(1)}${zoom ? ` x${zoom}` : ''}${turned}`;
};

/**
 * Finds the device by identity, so it must be the very object that calm holds. The new position is
 * merged into the old one: a longitude of 18.9 alone leaves Bella at latitude 59.3.
 */
const moved = (device: DeviceRecord, position: DeviceRecord['position']) =>
  calm.devices.map(other =>
    other === device ? { ...other, position: { ...other.position, ...position } } : other,
  );

/**
 * Goes with the requests for a device or a team member. The outline cases set mapCenteringType
 * alone and still expect an answer.
 */
const request = { mapCenteringInProgress: true };
const route = {
  coords: corners,
  nodes: [],
  totalDistance: 1,
  topSpeed: 1,
  barkingTime: 0,
  bpm: 0,
} as unknown as CameraInputs['historyRoute'];
/**
 * The type counts as well as the id: in one case a hunter has id 7 too, and her walking must not
 * move the map that follows the dog.
 */
const onBella = { activeTracking: { type: 'device', id: 7 } } as const;
const onKarin = { activeTracking: { type: 'hunter', id: 42 } } as const;
/**
 * The id is the userId of calm.
 */
const onMe = { activeTracking: { type: 'myLocation', id: 1 } } as const;
const east = { ...home, longitude: 18.9 };

/**
 * The change comes before the state that it is laid over, so a row reads as what happens, then
 * where it started.
 */
type Case = [what: string, change: Partial<CameraInputs>, before: Partial<CameraInputs>, string[]];

/**
 * Order and absence both matter here. When the compass is let go while the followed user walks,
 * the move comes first and 'north up' second. When a device is asked for at the same moment,
 * 'north up' is dropped. While isLookingElsewhere is set, a followed dog's steps give nothing, and
 * its end brings one move to where the dog is by then.
 */
const cases: Case[] = [
  ['nothing changed', {}, onBella, []],
  ['the first devices after signing in', { mapLoaded: false }, {}, ['fit 2', 'noteOwnMove']],
  ['they come when one was pressed already', { mapLoaded: false }, onBella, ['59.3 18.1 x17']],
  ['they come while the user follows himself', { mapLoaded: false }, onMe, []],
  ['they come while he aims a tag', { mapLoaded: false }, { isLookingElsewhere: true }, []],
  ['no devices yet', { mapLoaded: false, devices: [] }, {}, []],

  [
    'a device asked for',
    { ...request, mapCenteringType: 'activeDevice', activeDevice: bella },
    {},
    ['show Bella', '59.3 18.1 x17'],
  ],
  [
    'a device without a fix',
    { ...request, mapCenteringType: 'activeDevice', activeDevice: asleep },
    {},
    ['show Rex'],
  ],
  [
    'a team member',
    { ...request, mapCenteringType: 'teamMember', selectedTeamMember: 42 },
    {},
    ['show Karin', '59.4 18.2 x17'],
  ],
  [
    'the user among the members',
    { ...request, mapCenteringType: 'teamMember', selectedTeamMember: 1 },
    {},
    ['show me', '59.5 18.3 x17'],
  ],
  [
    'a member who shares nothing',
    { ...request, mapCenteringType: 'teamMember', selectedTeamMember: 43 },
    {},
    ['sayUnlocated'],
  ],
  ['an outline', { mapCenteringType: 'geofence' }, {}, ['leaveEverybody', 'fit 2']],
  [
    'the team’s ground',
    { mapCenteringType: 'activeTeamGeofence' },
    {},
    ['leaveEverybody', 'fit 2'],
  ],
  ['a team without ground', { mapCenteringType: 'activeTeamGeofence', geofences: [] }, {}, []],
  ['a tag placed by its coordinates', { newTagToShow: home }, {}, ['59.5 18.3']],

  ['a dog is tapped', onBella, {}, ['59.3 18.1']],
  [
    'a followed dog runs north',
    { devices: moved(bella, { latitude: 59.9 }) },
    onBella,
    ['59.9 18.1'],
  ],
  [
    'a followed dog runs east',
    { devices: moved(bella, { longitude: 18.9 }) },
    onBella,
    ['59.3 18.9'],
  ],
  [
    'a hunter with its id walks',
    { devices: [{ ...karin, id: 7, position: east }, bella] },
    { ...onBella, devices: [{ ...karin, id: 7 }, bella] },
    [],
  ],
  [
    'a followed dog runs while its past is looked at',
    { devices: moved(bella, { latitude: 59.9 }) },
    { ...onBella, isLookingElsewhere: true },
    [],
  ],
  [
    'its past is closed',
    { isLookingElsewhere: false },
    { ...onBella, isLookingElsewhere: true },
    ['59.3 18.1'],
  ],
  ['a dog is tapped while a tag is aimed', onBella, { isLookingElsewhere: true }, []],
  ['another dog runs', { devices: moved(karin, { longitude: 18.9 }) }, onBella, []],
  [
    'a followed hunter walks',
    { devices: moved(karin, { longitude: 18.9 }) },
    onKarin,
    ['59.4 18.9'],
  ],
  [
    'a followed dog gets its first fix',
    { devices: moved(asleep, home) },
    { activeTracking: { type: 'device', id: 8 } },
    [],
  ],
  ['the followed user walks', { ownPosition: east }, onMe, ['59.5 18.9']],
  ['he walks while he draws', { ownPosition: east, isLookingElsewhere: true }, onMe, []],
  ['he walks and follows nobody', { ownPosition: east }, {}, []],
  [
    'the compass turns the map',
    { compassHeading: 90 },
    { compassHeading: 80 },
    ['59.5 18.3 turned 90'],
  ],
  ['the compass is let go', { compassHeading: null }, { compassHeading: 80 }, ['north up']],
  [
    'a device asked for ends it: that alone moves the map',
    {
      ...request,
      mapCenteringType: 'activeDevice',
      activeDevice: bella,
      compassHeading: null,
    },
    { compassHeading: 80 },
    ['show Bella', '59.3 18.1 x17'],
  ],
  [
    'it is let go while the user walks',
    { compassHeading: null, ownPosition: east },
    { ...onMe, compassHeading: 80 },
    ['59.5 18.9', 'north up'],
  ],
  ['turning by hand is over', { rotateEnabled: false }, { rotateEnabled: true }, ['north up']],
  [
    'turning by hand rests for a past route',
    { rotateEnabled: false, isLookingElsewhere: true },
    { rotateEnabled: true },
    [],
  ],
  [
    'turning by hand is over while the compass turns the map',
    { rotateEnabled: false },
    { rotateEnabled: true, compassHeading: 80 },
    [],
  ],

  ['a past route arrives', { historyRoute: route }, {}, ['fit 2']],
  ['its replay goes on', { historyActiveIndex: 1 }, { historyRoute: route }, ['keepInSight']],
  [
    'points to show',
    { fitToCoordinates: corners },
    onBella,
    ['leaveEverybody', 'fit 2', 'forgetRouteFit'],
  ],
  ['an outline to show', { geofenceForRedirect: corners }, onBella, ['leaveEverybody', 'fit 2']],
  [
    'the same outline again',
    { geofenceForRedirect: [...corners] },
    { geofenceForRedirect: corners },
    [],
  ],
];

it.each(cases)('%s', (_what, change, before, expected) => {
  expect(pass(change, before).commands.map(brief)).toEqual(expected);
});

// A request stays in the store until an action clears it. CameraControl runs the pass after each
// render, so a request left standing, or a clearing that counted as a new change, would move the
// map again.
it('answers each request once', () => {
  // Without a state the root reducer starts from undefined and fills in its initial values, which
  // is why at least one action is needed.
  const reduce = (actions: UnknownAction[], state?: RootState) =>
    actions.reduce<RootState | undefined>(rootReducer, state) as RootState;
  // The heading is fixed at null, so that the two readings differ by the store alone.
  const read = (state: RootState) => ({ ...readInputs(state), compassHeading: null });
  const start = reduce([{ type: 'start' }]);
  const asked = reduce(
    [
      { type: GET_DEVICES, payload: [bella] },
      setActiveDevice(bella),
      setMapCenteringType('activeDevice'),
      setMapCenteringInProgress(true),
      setCreatingStatusTagAction(true),
      setNewTagData(home),
      setAnimateToNewTagPosition(true),
    ],
    start,
  );
  const first = cameraPass(read(start), read(asked));
  // Both requests are answered in one pass: the device first, with its zoom, then the place of the
  // new tag, which keeps the zoom as it is.
  expect(first.commands.map(brief)).toEqual(['show Bella', '59.3 18.1 x17', '59.5 18.3']);
  // Applies the actions that the first pass gave, as CameraControl does by dispatching them.
  const after = reduce(first.actions, asked);
  expect(cameraPass(read(asked), read(after))).toEqual({ actions: [], commands: [] });
});

// Without leaveEverybody the first devices would call for a fit, as in the table.
it('stays at land that was shown before the first devices come', () => {
  const store = newStore();
  const read = () => ({ ...readInputs(store.getState()), compassHeading: null });
  store.dispatch(leaveEverybody());
  // Read after leaving and before the devices, so that their arrival is the one difference the
  // pass sees.
  const before = read();
  store.dispatch({ type: GET_DEVICES, payload: [bella] });
  expect(cameraPass(before, read()).commands).toEqual([]);
});
