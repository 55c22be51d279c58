import { getStateFromPath } from '@react-navigation/native';
import { linking, routesForLink } from './Links';

jest.mock('../platform/platformName', () => ({ platformName: () => 'ios' }));

test.each([
  ['a hunt', true, 'hunt/42', ['RootNavigator', 'HuntsScreen']],
  ['a hunt while nobody is signed in', false, 'hunt/42', ['Auth']],
])('a link to %s', (_what, isSignedIn, link, expected) => {
  const [route] = getStateFromPath(link, linking?.config)?.routes ?? [];
  expect(route).toMatchObject({ name: 'Links', params: { id: '42' } });
  const routes = routesForLink(isSignedIn, route.path, route.params);
  expect(routes.map(({ name }) => name)).toEqual(expected);
  if (isSignedIn) expect(routes.at(-1)).toMatchObject({ params: { id: '42' } });
});

test.each([
  ['hunt/..%2Fusers%2F1', [{ name: 'RootNavigator' }]],
  ['hunt/42%3Fa=1', [{ name: 'RootNavigator' }]],
  [
    'hunt/42?screen=Map&initial=false',
    [{ name: 'RootNavigator' }, { name: 'HuntsScreen', params: { id: '42' } }],
  ],
])('nothing but a number is taken from %s', (link, expected) => {
  const [route] = getStateFromPath(link, linking?.config)?.routes ?? [];
  expect(routesForLink(true, route.path, route.params)).toEqual(expected);
});

test('a link without a hunt leads to the map', () => {
  expect(routesForLink(true, '/hunt', undefined)).toEqual([{ name: 'RootNavigator' }]);
});
