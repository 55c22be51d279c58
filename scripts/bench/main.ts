/*
 * Measures the app against bare pages in one browser and prints both figures, their ratio and the
 * aim for it. One backend serves the app, a second one the bare pages. The parts run one after
 * another, as work side by side would slow both down, and each closes or puts away its pages. They
 * share the two backends, so each part first clears the answers that the part before has set.
 */
import { type Browser, chromium } from '@playwright/test';
import { type Backend, createBackend } from '../../backend/backend';
import { buildWeb } from '../buildWeb.mjs';
import { ensureChromium } from '../ensureChromium.mjs';
import { findChromium } from '../findChromium.mjs';
import { buildPages } from './buildPages';
import { benchChat } from './chat';
import { crowdOf } from './crowd';
import { benchHistory } from './history';
import { openApp, openAppMap, openBareMap, openPage } from './maps';
import {
  firstSight,
  framesPerSecond,
  mainThreadTime,
  makeFramesRare,
  medians,
  putAway,
  signInTimes,
} from './measure';

const benchMaps = async (browser: Browser, backend: Backend, bareBackend: Backend) => {
  const crowd = crowdOf(backend);
  let step = 0;
  // Both backends get the same bytes, so both maps have the same way to go. A step turns everybody
  // by 0.1 radian on a circle of 0.01 degrees, which is about 0.001 degrees of way.
  const moveAll = () => {
    const reply = { headers: { 'content-type': 'application/json' }, body: crowd(++step) };
    for (const { faults } of [backend, bareBackend]) {
      faults.clear();
      faults.answer(/^devices\/devices-trails$|^reply$/, reply);
    }
  };
  moveAll();
  const app = await openAppMap(browser, backend);
  // Only those who have moved have an arrow.
  moveAll();
  // The count is thrown away: the call is here to fetch the second step and see the markers set
  // off. The pause after it lets them arrive before their looks are copied.
  await framesPerSecond(app);
  await app.page.waitForTimeout(1000);
  const bare = await openBareMap(browser, bareBackend, app);

  const frames = await medians(async () => {
    // Each round needs a new step, as the count begins only when a marker moves.
    moveAll();
    return { app: await framesPerSecond(app), bare: await framesPerSecond(bare) };
  });
  // Comes after the frames are counted, since it slows the pages' frames for good.
  for (const map of [app, bare]) await makeFramesRare(map);
  // The order matters: `same` fetches the reply that `moved` has already brought, so it shows the
  // cost of a refresh without news.
  const work = await medians(async () => {
    moveAll();
    return {
      moved: await mainThreadTime(app),
      bare: await mainThreadTime(bare),
      same: await mainThreadTime(app),
    };
  });
  // Open maps would slow down whatever is measured after them.
  for (const { page } of [app, bare]) await page.context().close();
  return { frames, work };
};

const benchStart = async (browser: Browser, backend: Backend, bareBackend: Backend) => {
  backend.faults.clear();
  const dog = '[aria-label="Bella"]';
  const app = await openApp(browser, backend, dog);
  const empty = await openPage(browser, `${bareBackend.url}/empty.html`);
  for (const page of [app, empty]) await putAway(page);
  return medians(async () => {
    // The empty page is put away before the app starts, and the app before the next round.
    const bare = await firstSight(empty, '/empty.html', '[data-testid="empty"]');
    await putAway(empty);
    // The sign-in times belong to the load that `firstSight` has just made, so they are read
    // before `putAway` leaves that page.
    const figures = {
      empty: bare,
      dog: await firstSight(app, '/', dog),
      ...(await signInTimes(app)),
    };
    await putAway(app);
    return figures;
  });
};

/**
 * The ratio is taken before rounding; the aim is only printed, not checked.
 */
const row = (app: number, bare: number, unit: string, aim: string) => ({
  app: `${Math.round(app)} ${unit}`,
  bare: `${Math.round(bare)} ${unit}`,
  ratio: Number((app / bare).toFixed(2)),
  aim,
});

/**
 * Both times count from the opening of the page, so the parts add up to the whole: 400, 650 and
 * 1200 give 400, 250 and 550 ms.
 */
const part = (from: number, to: number) => ({ app: `${Math.round(to - from)} ms` });

const main = async () => {
  // A folder given in `APP_FOLDER` is served as it is, without a build.
  if (!process.env.APP_FOLDER) buildWeb();
  ensureChromium();
  const appFolder = process.env.APP_FOLDER || 'build/web';
  const backend = await createBackend({ appFolder, scenario: 'still' });
  const bareBackend = await createBackend({ appFolder: await buildPages(), scenario: 'still' });
  const browser = await chromium.launch({ executablePath: findChromium() });

  console.log('Measuring, for a few minutes …');
  const { frames, work } = await benchMaps(browser, backend, bareBackend);
  const history = await benchHistory(browser, backend, bareBackend);
  const chat = await benchChat(browser, backend, bareBackend);
  const start = await benchStart(browser, backend, bareBackend);
  console.table({
    'Refresh, all moved': row(work.moved, work.bare, 'ms', '1.5 or less'),
    'Refresh, nothing changed': row(work.same, work.bare, 'ms', '0.1 or less'),
    'Frames while gliding': row(frames.app, frames.bare, '/s', '0.9 or more'),
    'History, opening a long day': row(history.opening, history.bareOpening, 'ms', '2 or less'),
    'Frames while it plays at 8x': row(history.playing, history.barePlaying, '/s', '0.9 or more'),
    'Frames while it is scrubbed': row(history.scrubbing, history.barePlaying, '/s', '0.9 or more'),
    'Frames while a long chat scrolls': row(chat.app, chat.bare, '/s', '0.9 or more'),
    'Start, first dog': row(start.dog, start.empty, 'ms', '3 or less'),
    '  loading and running the code': part(0, start.asked),
    '  signing in': part(start.asked, start.signedIn),
    '  drawing the map': part(start.signedIn, start.dog),
  });

  await browser.close();
  await Promise.all([backend.stop(), bareBackend.stop()]);
};

main().catch(error => {
  console.error(error);
  process.exit(1);
});
