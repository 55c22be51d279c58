/*
 * Checks how often the phone's markers have their pictures taken and which points reach its map.
 * The first test counts `redraw` calls on mocked marker nodes while fake time runs in small steps,
 * with `redrawMarkers` called at a fixed interval. The second reads the props and calls that
 * arrive at the mocked native map.
 */
import { configureStore } from '@reduxjs/toolkit';
import { createRef } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { TagMarker } from '../../annotations/tags/TagMarker';
import { act, draw } from '../../app/phoneTestKit';
import { INTERVALS } from '../../resources/intervals';
import { MapView, type MapViewHandle, Marker, Polyline, redrawMarkers, useMarkerPicture } from '.';

// With names in place of components, React makes plain elements of them: `findByType('Polyline')`
// finds them by that name, and their refs get what `createNodeMock` returns.
jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: 'MapView',
  Marker: 'Marker',
  Polyline: 'Polyline',
}));

const settingsReducer = { markersSize: { tag: 50 }, markerLabel: { tag: true } };
const store = configureStore({ reducer: () => ({ settingsReducer }) });

const Dog = () => {
  // `onLoad` is split off because the view has to call it, while the rest goes to the marker.
  const { onLoad, ...picture } = useMarkerPicture('');
  return (
    <Marker coordinate={{ latitude: 60, longitude: 15 }} glide={1000} {...picture}>
      <View onLayout={onLoad} />
    </Marker>
  );
};

/** Milliseconds after which React gets to draw. */
const STEP = 50;

const dogWithTag = (name: string) => (
  <Provider store={store}>
    <Dog />
    <TagMarker type="den" name={name} coordinate={{ latitude: 61, longitude: 15 }} />
  </Provider>
);

it('takes the picture of a tag until it is whole or when it changes, that of a dog time and again', async () => {
  jest.useFakeTimers();
  const taken = { dog: 0, tag: 0 };
  // Both markers are the same kind of element, so the label tells them apart: `Dog` passes none.
  const { root, update } = await draw(dogWithTag('Fox'), {
    createNodeMock: ({ props }) => ({
      redraw: () => taken['accessibilityLabel' in props ? 'tag' : 'dog']++,
      setCoordinates: () => undefined,
    }),
  });
  const takenInAMinute = async () => {
    // Resets the counts in the same object, as the `redraw` mocks hold on to it.
    Object.assign(taken, { dog: 0, tag: 0 });
    for (let time = 0; time < INTERVALS.minute; time += STEP) {
      if (time % INTERVALS.medium === 0) redrawMarkers();
      // One `act` for each step lets React render and start new timers before the clock goes on.
      await act(() => jest.advanceTimersByTime(STEP));
    }
    return { ...taken };
  };
  // No layout happens here, so the test reports it by hand; views without `onLayout` are passed
  // over.
  for (const { props } of root.findAllByType('View'))
    await act(() => (props.onLayout as undefined | (() => void))?.());
  expect((await takenInAMinute()).tag).toBeLessThan(5);
  expect(await takenInAMinute()).toEqual({ dog: 12, tag: 0 });

  await act(() => update(dogWithTag('Badger')));
  expect((await takenInAMinute()).tag).toBeGreaterThan(0);
  expect(await takenInAMinute()).toEqual({ dog: 12, tag: 0 });
  jest.useRealTimers();
});

// The second point is both the northernmost and the westernmost, so the expected corners (60.1,
// 14.7) and (60.3, 14.9) are no points of the route: they have to be computed.
it('hands the phone only the places of a long day, and two corners to fit it', async () => {
  const route = [10, 30, 20].map(minute => ({
    ...{ latitude: 60 + minute / 100, longitude: 15 - minute / 100 },
    ...{ time: `2026-10-04 08:${minute}:00`, address: 'Forest road', isDogBarked: false },
  }));
  const fitToCoordinates = jest.fn();
  const map = createRef<MapViewHandle>();
  const { root } = await draw(
    <MapView ref={map}>
      <Polyline coordinates={route} strokeColor="red" strokeWidth={3} />
    </MapView>,
    { createNodeMock: () => ({ fitToCoordinates }) },
  );
  expect(root.findByType('Polyline').props.coordinates).toEqual([
    { latitude: 60.1, longitude: 14.9 },
    { latitude: 60.3, longitude: 14.7 },
    { latitude: 60.2, longitude: 14.8 },
  ]);

  map.current?.fitToCoordinates(route);
  const corners = [
    { latitude: 60.1, longitude: 14.7 },
    { latitude: 60.3, longitude: 14.9 },
  ];
  expect(fitToCoordinates.mock.calls).toEqual([[corners, expect.anything()]]);
  // An empty list has no corners, so the count of calls stays at one.
  map.current?.fitToCoordinates([]);
  expect(fitToCoordinates).toHaveBeenCalledTimes(1);
});
