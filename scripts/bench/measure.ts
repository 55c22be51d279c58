import type { CDPSession, Page } from '@playwright/test';
import type { BenchedMap } from './maps';

const ROUNDS = 7;

type Figures = Record<string, number>;

/**
 * The median of each figure over some rounds. All are measured in turn, so that a busy moment of the machine
 * spoils none alone.
 */
export const medians = async (measure: () => Promise<Figures>): Promise<Figures> => {
  const rounds: Figures[] = [];
  for (let round = 0; round < ROUNDS; round++) rounds.push(await measure());
  const middle = (name: string) =>
    rounds.map(figures => figures[name]).sort((one, other) => one - other)[ROUNDS >> 1];
  return Object.fromEntries(Object.keys(rounds[0]).map(name => [name, middle(name)]));
};

/** Time for all the work that a reply causes; storing it comes last. */
const SETTLING_MS = 3000;
/** Time between two frames after `makeFramesRare`. */
const RARE_MS = 150;

/** While markers glide, sixty frames a second would hide the work that the refresh itself makes. */
export const makeFramesRare = ({ page }: BenchedMap) =>
  page.evaluate(wait => {
    const next = window.requestAnimationFrame.bind(window);
    window.requestAnimationFrame = callback => window.setTimeout(() => next(callback), wait);
  }, RARE_MS);

const busyTime = async (session: CDPSession) => {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
};

/** How long (ms) the page's main thread is busy with a new reply. */
export const mainThreadTime = async ({ page, refresh }: BenchedMap) => {
  const session = await page.context().newCDPSession(page);
  // Time spent waiting, for the graphics above all, is not time at work.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  // What earlier replies have left behind is cleared away first, or the new one would pay for it.
  await session.send('HeapProfiler.collectGarbage');
  const before = await busyTime(session);
  await refresh();
  await page.waitForTimeout(SETTLING_MS);
  const time = (await busyTime(session)) - before;
  await session.detach();
  return time;
};

/** How long frames are counted: a little less than a glide takes. */
const WATCHED_MS = 800;

/** Runs in the page: marks the moment at which the marker sets off, or at once without a `selector`. */
const watchGlide = async ([selector, time]: readonly [string | undefined, number]) => {
  const style = selector ? document.querySelector<HTMLElement>(selector)?.style : undefined;
  const before = style?.transform;
  while (style && style.transform === before) await new Promise(requestAnimationFrame);
  // The frame in which the marker sets off still belongs to the reply.
  await new Promise(requestAnimationFrame);
  performance.mark('glide');
  await new Promise(resolve => setTimeout(resolve, time));
};

type TraceEvent = { name: string; ph: string; pid: number; ts: number };

/** The trace event that ends when a frame has reached the screen; one frame may have several. */
const SHOWN = 'SubmitCompositorFrameToPresentationCompositorFrame';

/**
 * Counts what reaches the screen while the markers move. Frames counted in the page would miss what the
 * browser moves by itself.
 */
export const framesPerSecond = async ({ page, marker, refresh }: BenchedMap) => {
  const browser = page.context().browser();
  // Arrows that turn and dots that pulse would bring frames in which nothing has moved.
  const style = await page.addStyleTag({
    content: '* { transition: none !important; animation: none !important }',
  });
  await browser?.startTracing(page, { categories: ['cc', 'blink.user_timing'] });
  const watching = page.evaluate(watchGlide, [marker, WATCHED_MS] as const);
  await refresh();
  await watching;
  const events: TraceEvent[] = JSON.parse(String(await browser?.stopTracing())).traceEvents;
  await style.evaluate(element => (element as Element).remove());
  const begin = events.find(({ name }) => name === 'glide');
  if (!begin) throw new Error('The markers have not moved.');
  const isCounted = ({ name, ph, pid, ts }: TraceEvent) =>
    // Each page has a process of its own, and the other one may be drawing, too.
    name === SHOWN && ph === 'e' && pid === begin.pid && ts > begin.ts;
  const times = events.filter(isCounted).map(({ ts }) => ts - begin.ts);
  const frames = new Set(times.filter(time => time < 1000 * WATCHED_MS));
  return (1000 * frames.size) / WATCHED_MS;
};

/** Leaves for a page on which nothing runs: an open map would slow down whatever is measured next. */
export const putAway = async (page: Page) => {
  await page.waitForTimeout(SETTLING_MS);
  await page.goto(new URL('/nothing.txt', page.url()).href);
};

/** Milliseconds from opening a page until something shows. */
export const firstSight = async (page: Page, path: string, selector: string) => {
  await page.goto(new URL(path, page.url()).href, { waitUntil: 'commit' });
  const time = await page.waitForFunction(
    wanted => document.querySelector<HTMLElement>(wanted)?.offsetWidth && performance.now(),
    selector,
  );
  return Number(await time.jsonValue());
};

/** When the app asked to be signed in, which is the first thing it does, and when it was. */
export const signInTimes = (page: Page) =>
  page.evaluate(() => {
    const [login] = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('users/login')) as PerformanceResourceTiming[];
    return { asked: login.startTime, signedIn: login.responseEnd };
  });
