import { findElsewhere, type Services } from './passOn';

const services: Services = {
  BASE_URL: 'https://api.example',
  AWS_S3: 'https://files.example/kept/',
  METRIA_URL: 'https://maps.example/wms',
  METRIA_KEY: 'a/b',
};

it.each([
  ['/users/login?time=1', 'https://api.example/users/login?time=1'],
  ['/media/uploads/1.jpg', 'https://files.example/kept/uploads/1.jpg'],
  ['/metria/wms?token=%7BMETRIA_KEY%7D', 'https://maps.example/wms?token=a%2Fb'],
  // No other host can be made of a service's address.
  ['/.attacker.example/', 'https://api.example/.attacker.example/'],
  ['/metria/wms.attacker.example', 'https://api.example/metria/wms.attacker.example'],
  ['@attacker.example/', undefined],
  ['/outside/ip', undefined],
  ['/tiles/1/2/3.png', undefined],
])('%s is answered by %s', (url, address) => {
  expect(findElsewhere(url, services)?.address).toBe(address);
});

it("only the maker's own services hear of the session", () => {
  expect(findElsewhere('/metria/wms?a=1', services)?.isForeign).toBe(true);
  expect(findElsewhere('/users', services)?.isForeign).toBe(false);
});
