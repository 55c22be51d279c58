/*
 * Draws a small app with the stack, the drawer and the map, and checks the views around the map
 * while something covers it. `look` takes a snapshot of them, and each later snapshot is compared
 * with the first. The number of native parents has to stay the same throughout, while reading,
 * touch and the layers may change. Moves go through `navigationRef`, which works only once the
 * container is drawn.
 */
import { DrawerActions, NavigationContainer } from '@react-navigation/native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { MapView } from '../platform/map';
import { navigate, navigationRef } from '../resources/navigation';
import { MapDrawer } from './drawer/mapDrawer';
import { act, type Drawn, draw } from './phoneTestKit';
import { createStillStack } from './stillStack';

// A string as component becomes a host element of that type, which `findByType('MapView')` can
// find.
jest.mock('react-native-maps', () => ({ __esModule: true, default: 'MapView' }));

const Stack = createStillStack<{ Root: undefined; ChatList: undefined; Account: undefined }>();

const Root = () => (
  <MapDrawer.Navigator panels={null} drawerContent={() => null}>
    <MapDrawer.Screen name="Map" component={MapView} />
  </MapDrawer.Navigator>
);

const Other = () => null;

/**
 * `navigationInChildEnabled` lets `navigate('Map')` reach a screen inside the drawer, although
 * `Map` is no screen of the outer stack.
 */
const App = () => (
  <NavigationContainer ref={navigationRef} navigationInChildEnabled>
    <Stack.Navigator initialRouteName="Root">
      <Stack.Screen name="Root" component={Root} />
      <Stack.Screen name="ChatList" component={Other} />
      <Stack.Screen name="Account" component={Other} />
    </Stack.Navigator>
  </NavigationContainer>
);

const styleOf = ({ props }: Drawn) => StyleSheet.flatten(props.style as ViewStyle) ?? {};

/**
 * Whether Android makes a view of its own for this one. It makes none for a view that only lays out
 * its content.
 */
const isMade = (view: Drawn) =>
  view.type !== 'View' ||
  view.props.collapsable === false ||
  view.props['aria-hidden'] === true ||
  styleOf(view).pointerEvents === 'none' ||
  styleOf(view).opacity !== undefined;

/**
 * Goes from the nearest parent outwards and leaves out the view itself.
 */
const around = (view: Drawn): Drawn[] => (view.parent ? [view.parent, ...around(view.parent)] : []);

it('keeps the map in the window of an Android phone, whatever covers it', async () => {
  const { root } = await draw(<App />);
  // Components have a function or an object as type, so the filter keeps only host views. One
  // hidden or untouchable ancestor is enough to make the map so.
  const look = () => {
    const views = around(root.findByType('MapView')).filter(({ type }) => typeof type === 'string');
    return {
      parents: views.filter(isMade).length,
      isRead: !views.some(({ props }) => props['aria-hidden']),
      isTouched: !views.some(view => styleOf(view).pointerEvents === 'none'),
      layers: root.findAllByType('RNSScreen').map(({ props }) => props.activityState),
    };
  };
  const open = look();
  expect(open).toMatchObject({ isRead: true, isTouched: true, layers: [2] });

  // In `layers` 2 is the screen on top and 0 an inactive one. The screen with the map stays at 1
  // however many lie over it; with two, the middle one drops to 0.
  const covered = { ...open, isRead: false, isTouched: false };
  await act(() => navigate('ChatList'));
  expect(look()).toEqual({ ...covered, layers: [1, 2] });
  await act(() => navigate('Account'));
  expect(look()).toEqual({ ...covered, layers: [1, 0, 2] });
  await act(() => navigate('Map'));
  expect(look()).toEqual(open);

  // The open drawer takes the map only from screen readers: layers and `pointerEvents` stay as
  // they were.
  await act(() => navigationRef.dispatch(DrawerActions.openDrawer()));
  expect(look()).toEqual({ ...open, isRead: false });
});
