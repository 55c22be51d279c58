/*
 * Tests the live markers against a real store, with the map replaced by plain buttons. Records go
 * in through the store, presses come from clicks on the buttons, and results are read from the
 * screen, the store or the mocks. Each button reports its draw by name, which lets a test tell who
 * was redrawn.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SET_EDITING_GEO_FENCE_STATUS } from '../../annotations/records';
import { answering, InApp, newStore } from '../../app/testKit';
import { KALLO } from '../../devices/models';
import { type DeviceRecord, GET_DEVICES } from '../../devices/records';
import type { MapViewHandle, MarkerProps } from '../../platform/map';
import { navigate } from '../../resources/navigation';
import { settingsActionType } from '../../settings/records';
import { keepRegion } from '../camera/view';
import { ClusterInfoManager } from '../managers';
import { setMapRegion } from '../setters';
import { LiveMarkers } from './LiveMarkers';

/**
 * The name must begin with "mock": Jest lifts the jest.mock calls above the imports and lets their
 * factories use only such outer variables.
 */
const mockDraw = jest.fn();

jest.mock('../../resources/navigation', () => ({ navigate: jest.fn() }));
// Animations need a real browser.
jest.mock('./headMotion', () => ({
  BarkPulse: () => null,
  // Writes the course as text, so that a test can read the angle.
  Direction: ({ course }: { course: number }) => <i data-testid="course">{course}</i>,
}));
jest.mock('../../platform/map', () => ({
  Marker: ({ accessibilityLabel, onPress, children }: MarkerProps) => {
    mockDraw(accessibilityLabel);
    const event = { nativeEvent: {}, stopPropagation: () => undefined };
    return (
      <button
        type="button"
        aria-label={accessibilityLabel}
        onClick={() => onPress?.(event as never)}
      >
        {children}
      </button>
    );
  },
  Polyline: () => null,
  Circle: () => null,
  useMarkerPicture: () => ({ tracksViewChanges: false }),
}));

/**
 * Neighbours lie 0.1 degrees of longitude apart: id 1 at 15.1, id 2 at 15.2. The position takes
 * the device's id, so a test that moves a device gives the new position another one.
 */
const device = (id: number, name: string, more: Partial<DeviceRecord> = {}): DeviceRecord => ({
  id,
  name,
  status: 'online',
  position: { id, latitude: 61, longitude: 15 + id / 10, attributes: { batteryLevel: 80 } },
  ...more,
});
const bella = device(1, 'Bella av Skogen');
const truck = device(2, 'Truck', { model: KALLO });
const karin = device(3, 'Karin Lindberg', { hunter: true, user_id: 42 });

/**
 * Fills the store before the first draw, so the markers start out at their places. Afterwards
 * `show` replaces the device list and `set` sends any other action.
 */
const open = (devices: DeviceRecord[]) => {
  answering({});
  const store = newStore();
  const fitToCoordinates = jest.fn();
  const map = { current: { fitToCoordinates } as Partial<MapViewHandle> as MapViewHandle };
  const show = (list: DeviceRecord[]) =>
    act(() => {
      store.dispatch({ type: GET_DEVICES, payload: list });
    });
  show(devices);
  render(
    <InApp store={store}>
      <LiveMarkers map={map} />
    </InApp>,
  );
  const set = (type: string, payload: unknown) => act(() => store.dispatch({ type, payload }));
  return { ...store, show, set, fitToCoordinates };
};

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

it('draws only who moved', () => {
  const { show } = open([bella, truck, karin]);
  // Forgets the first draw, which naturally includes everyone.
  mockDraw.mockClear();
  // The JSON round trip makes equal records that are new objects, as a fresh answer from a server
  // would be.
  show(JSON.parse(JSON.stringify([bella, truck, karin])));
  expect(mockDraw).not.toHaveBeenCalled();
  show([{ ...bella, position: { ...bella.position, id: 9, latitude: 61.1 } }, truck, karin]);
  // A set, because the one who moved may be drawn more than once.
  expect(new Set(mockDraw.mock.calls.flat())).toEqual(new Set([bella.name]));
});

it('points where a dog runs, on a map that was turned by hand, too', () => {
  const { show, dispatch } = open([bella]);
  const course = () => screen.queryByTestId('course')?.textContent;
  expect(course()).toBeUndefined();
  // From 61 to 61.1 on the same longitude is due north, hence a course of 0.
  show([{ ...bella, position: { ...bella.position, id: 9, latitude: 61.1 } }]);
  expect(course()).toBe('0');
  const region = { latitude: 61, longitude: 15, latitudeDelta: 1, longitudeDelta: 1 };
  act(() => {
    dispatch(keepRegion(region, 90.2));
  });
  // The course is 0 - 90 + 360 = 270. With 90.2 unrounded it would be 269.8, so the heading must
  // arrive in whole degrees.
  expect(course()).toBe('270');
});

it('labels each kind by its own switch', () => {
  const { set } = open([bella, truck, karin]);
  const labels = { hunter: false, tag: false, dog: false, vehicle: false };
  const seen = () => ['Bella', 'Truck', 'Karin L.'].filter(name => screen.queryByText(name));
  // All labels are off at the start.
  expect(seen()).toEqual([]);
  set(settingsActionType.updateMarkersLabels, { ...labels, dog: true });
  expect(seen()).toEqual(['Bella']);
  set(settingsActionType.updateMarkersLabels, { ...labels, vehicle: true, hunter: true });
  expect(seen()).toEqual(['Truck', 'Karin L.']);
});

it('follows whom the user presses', () => {
  const store = open([bella, karin]);
  const { mapReducer, hunterInfoReducer } = store.getState();
  expect([mapReducer.activeTracking.type, hunterInfoReducer.hunterInfoVisible]).toEqual([
    null,
    false,
  ]);
  press(bella.name);
  expect(store.getState().mapReducer.activeTracking).toEqual({ type: 'device', id: 1 });
  press(karin.name);
  // A hunter is followed by user_id, here 42, and not by the device id 3.
  expect(store.getState().mapReducer.activeTracking).toEqual({ type: 'hunter', id: 42 });
  expect(store.getState().hunterInfoReducer.hunterData).toMatchObject({ name: karin.name });
});

it('takes heads as corners while an outline is drawn; the first one closes it', () => {
  const store = open([bella, truck, karin]);
  store.set(SET_EDITING_GEO_FENCE_STATUS, true);
  // Bella's second press comes at two corners and still counts as a corner, which makes four. Only
  // the press after the loop closes the outline.
  for (const { name } of [bella, truck, bella, karin]) press(name);
  const corners = () => store.getState().userReducer.editingGeoFence.coordinates;
  expect(corners()).toHaveLength(4);
  expect(navigate).not.toHaveBeenCalled();
  press(bella.name);
  expect(navigate).toHaveBeenCalledWith('CreateGeofence');
  expect(corners()).toHaveLength(4);
  // While an outline is drawn, a press doesn't start to follow anyone.
  expect(store.getState().mapReducer.activeTracking.type).toBeNull();
});

it('opens the overview of a small group and moves the map to a large one', () => {
  // All five share one position, so they form a group at any zoom.
  const pack = [1, 2, 3, 4, 5].map(id => device(id, `Dog ${id}`, { position: bella.position }));
  const store = open(pack.slice(0, 4));
  ClusterInfoManager.ref = { openClusterInfo: jest.fn(), closeClusterInfo: jest.fn() };
  // Groups need both this switch and the region set below; without a region every head is drawn
  // singly.
  store.set(settingsActionType.switchMapClusters, true);
  act(() => {
    store.dispatch(
      setMapRegion({ latitude: 61, longitude: 15, latitudeDelta: 1, longitudeDelta: 1 }),
    );
  });
  press('Dog 1 and three more');
  expect(ClusterInfoManager.ref.openClusterInfo).toHaveBeenCalledTimes(1);
  expect(store.getState().mapReducer.clusterInfoDevices).toHaveLength(4);
  expect(store.fitToCoordinates).not.toHaveBeenCalled();

  store.show(pack);
  press('Dog 1 and four more');
  // Still one call, the one from the group of four: the group of five moved the map instead.
  expect(ClusterInfoManager.ref.openClusterInfo).toHaveBeenCalledTimes(1);
  expect(store.fitToCoordinates.mock.calls[0][0]).toHaveLength(5);
});
