import type { Browser, Page } from '@playwright/test';
import type { Backend } from '../../backend/backend';
import { looksOf, openApp, openPage } from './maps';
import { framesPerSecond, mainThreadTime, medians } from './measure';

const POINTS = 20_000;
/** Time from point to point at the highest speed. */
const PACE_MS = 125;
const DOG = '[aria-label="Bella"]';

/** A day on which the dog never rested and its tracker never slept. */
const longDay = () => {
  const midnight = new Date().setUTCHours(0, 0, 0, 0);
  const route = Array.from({ length: POINTS }, (_, id) => {
    const [round, reach] = [id / 40, 0.005 + 0.003 * Math.sin(id / 900)];
    const attributes = { distance: 12.4, batteryLevel: 87, bark: id % 500 < 40 };
    return {
      id,
      latitude: 61.3 + reach * Math.sin(round),
      longitude: 14.6 + 2 * reach * Math.cos(round),
      speed: 5.4,
      servertime: new Date(midnight + 4000 * id).toISOString().slice(0, 19).replace('T', ' '),
      address: null,
      attributes: id % 2 ? JSON.stringify(attributes) : attributes,
    };
  });
  return { status: 200, data: { route, totalDistance: 90_000, bpm: 42, barkingTime: 7350 } };
};

/** A map with a long line and a marker that runs along it when told to. */
type Film = {
  page: Page;
  /** Loads the line anew. */
  load: () => Promise<unknown>;
  turn: (isOn: boolean) => Promise<unknown>;
};

const openAppFilm = async (page: Page): Promise<Film> => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await page.locator(DOG).click();
  await page.getByRole('heading', { name: 'Bella' }).click();
  await press('History');
  await press('Speed (1x)');
  await page.getByRole('radio', { name: '8x' }).click();
  // The button is found only once, as each search would be work for the page.
  const previousDay = await page.getByRole('button', { name: 'Previous day' }).elementHandle();
  return {
    page,
    load: async () => {
      const reply = page.waitForResponse(/history\/device/);
      await previousDay?.evaluate(button => (button as HTMLElement).click());
      await reply;
    },
    turn: isOn => press(isOn ? 'Play' : 'Pause'),
  };
};

const openBareFilm = async (browser: Browser, { url }: Backend, looks: object): Promise<Film> => {
  const page = await openPage(browser, `${url}/map.html`);
  await page.evaluate(
    ([given, pace]) => window.openBareRoute(given as never, pace as number),
    [looks, PACE_MS],
  );
  return {
    page,
    load: () => page.evaluate(() => window.bareRoute.load()),
    turn: isOn => page.evaluate(on => window.bareRoute.turn(on), isOn),
  };
};

/** Drags the thumb for as long as the frames are counted. */
const scrub = async ({ page }: Film) => {
  const slider = await page.getByLabel('Position time').boundingBox();
  const [x, y] = [Number(slider?.x), Number(slider?.y) + 22];
  await page.mouse.move(x + 20, y);
  await page.mouse.down();
  const dragging = page.mouse.move(x + 300, y, { steps: 200 });
  const frames = await framesPerSecond({ page, refresh: async () => undefined });
  await dragging;
  await page.mouse.up();
  return frames;
};

const play = async ({ page, turn }: Film) => {
  await turn(true);
  const frames = await framesPerSecond({ page, refresh: async () => undefined });
  await turn(false);
  return frames;
};

const open = ({ page, load }: Film) => mainThreadTime({ page, refresh: load });

/** The past route of a long day, in the app and on a bare map. */
export const benchHistory = async (browser: Browser, backend: Backend, bareBackend: Backend) => {
  const headers = { 'content-type': 'application/json' };
  const reply = { headers, body: Buffer.from(JSON.stringify(longDay())) };
  for (const { faults } of [backend, bareBackend]) {
    faults.clear();
    faults.answer(/^history\/|^reply$/, reply);
  }
  const page = await openApp(browser, backend, DOG);
  const looks = await looksOf(page, DOG);
  const app = await openAppFilm(page);
  const bare = await openBareFilm(browser, bareBackend, looks);
  const figures = await medians(async () => ({
    opening: await open(app),
    bareOpening: await open(bare),
    playing: await play(app),
    barePlaying: await play(bare),
    scrubbing: await scrub(app),
  }));
  for (const film of [app, bare]) await film.page.context().close();
  return figures;
};
