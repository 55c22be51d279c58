/*
 * Checks that the order of routes comes from their shapes and that clashing ones are refused.
 */
import { arrangeRoutes, findRoute, reply, route } from './router';

const call = (method: 'GET' | 'PUT', path: string) => route(method, path, () => reply(path));

it('finds fixed words before parameters, in whatever order the routes come', () => {
  const routes = arrangeRoutes([
    call('GET', 'media/*'),
    call('GET', 'team/:id'),
    call('GET', 'team/:id/users'),
    call('GET', 'team/invites'),
    call('GET', 'team'),
  ]);
  // "team/invites" fits "team/:id" as well, so it is found only because "i" sorts before "~".
  const found = ['team', 'team/invites', 'team/7', 'team/7/users', 'media/a/b.jpg'].map(
    path => findRoute(routes, 'GET', path)?.route.shape,
  );
  expect(found).toEqual(['team', 'team/invites', 'team/~', 'team/~/users', 'media/~~']);
});

it('refuses two routes for the same calls', () => {
  const one = call('GET', 'team/:id');
  // Parameter names don't count: both paths have the shape "team/~", and only the method tells
  // them apart.
  expect(() => arrangeRoutes([one, call('PUT', 'team/:teamId')])).not.toThrow();
  expect(() => arrangeRoutes([one, call('GET', 'team/:teamId')])).toThrow('GET team/~');
});
