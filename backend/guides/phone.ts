import type { Browser, Locator, Page } from '@playwright/test';
import { PNG } from 'pngjs';
import UPNG from 'upng-js';
import type { Hotspot } from '../../src/guides/player/hotspots';

/**
 * Pixels of a picture. On each side it reaches over the frame in which the app shows it, by
 * `OVERHANG` percent.
 */
const PICTURE = { width: 600, height: 1200 };
const OVERHANG = 5;

/**
 * Size of the photographed screen in points. `GLASS` is its usual place in the picture, in pixels.
 */
export const SCREEN = { width: 390, height: 810 };
const STATUS_BAR = 34;
const GLASS = { left: 60, top: 80, width: 480 };
const SCALE = GLASS.width / SCREEN.width;

/** Points by which the phone may move in the picture; for longer ways its screen is scrolled. */
const FARTHEST = 50;

const COLOURS = 64;

type Place = { x: number; y: number };

const middleOf = async (control: Locator): Promise<Place> => {
  const box = await control.boundingBox();
  if (!box) throw new Error('There is nothing to press');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

const inPicture = ({ offset: [top, left] }: Hotspot): Place => {
  const whole = 100 + 2 * OVERHANG;
  return {
    x: ((left + OVERHANG) / whole) * PICTURE.width,
    y: ((top + OVERHANG) / whole) * PICTURE.height,
  };
};

/** Where a hotspot of the picture lies on the screen while the phone is in its usual place. */
const onScreen = (hotspot: Hotspot): Place => {
  const { x, y } = inPicture(hotspot);
  return { x: (x - GLASS.left) / SCALE, y: (y - GLASS.top) / SCALE - STATUS_BAR };
};

/** Gives the page room to scroll, and scrolls it. */
const scrollBy = (control: Locator, distance: number) =>
  control.evaluate((element, way) => {
    const scrolls = (one: Element) => /auto|scroll/.test(getComputedStyle(one).overflowY);
    let page = element.parentElement;
    while (page && !scrolls(page)) page = page.parentElement;
    const content = page?.firstElementChild as HTMLElement | null;
    if (!page || !content) return;
    content.dataset.room = 'yes';
    if (way > 0) content.style.marginBottom = `${page.clientHeight}px`;
    else content.style.marginTop = `${-way}px`;
    page.scrollTop += way;
  }, distance);

/** Undoes the scrolling for the last picture. */
const scrollBack = (page: Page) =>
  page.evaluate(() => {
    for (const content of document.querySelectorAll<HTMLElement>('[data-room]')) {
      Object.assign(content.style, { marginTop: '', marginBottom: '' });
      content.parentElement?.scrollTo(0, 0);
      delete content.dataset.room;
    }
  });

const drawing = (photo: Buffer, { x, y }: Place) => `
  <style>
    body { margin: 0 }
    .phone { position: absolute; left: ${x}px; top: ${y}px; width: ${GLASS.width}px; overflow: hidden;
      border-radius: 52px; background: #312b29; box-shadow: 0 0 0 9px #171412, 0 0 0 11px #5a524e }
    .phone > header { height: ${STATUS_BAR * SCALE}px; display: flex; align-items: center;
      justify-content: space-between; padding: 0 44px; font: 500 17px Roboto, sans-serif; color: #fff }
    .battery { width: 24px; height: 11px; border: 2px solid #fff; border-radius: 4px;
      background: linear-gradient(90deg, #fff 75%, transparent 75%) content-box; padding: 1px }
    img { display: block; width: 100% }
  </style>
  <div class="phone">
    <header><span>07:30</span><span class="battery"></span></header>
    <img src="data:image/png;base64,${photo.toString('base64')}">
  </div>`;

const reduceColours = (png: Buffer) => {
  const { data, width, height } = PNG.sync.read(png);
  return Buffer.from(UPNG.encode([new Uint8Array(data).buffer], width, height, COLOURS));
};

/** A picture of the screen in a drawn phone, placed so that the control lies under the hotspot. */
export const photograph = async (page: Page, hotspot: Hotspot, control?: Locator) => {
  const wanted = onScreen(hotspot);
  let place = { x: GLASS.left, y: GLASS.top };
  if (control) {
    await scrollBack(page);
    const found = await middleOf(control);
    const distance = found.y - wanted.y;
    // A control below the visible part is scrolled all the way to its place, others as little as
    // possible.
    const spared = found.y > SCREEN.height ? 0 : Math.sign(distance) * FARTHEST;
    if (Math.abs(distance) > FARTHEST) await scrollBy(control, distance - spared);
    const { x, y } = await middleOf(control);
    place = { x: place.x + (wanted.x - x) * SCALE, y: place.y + (wanted.y - y) * SCALE };
  }
  const photo = await page.screenshot();
  const desk = await (page.context().browser() as Browser).newPage({ viewport: PICTURE });
  await desk.setContent(drawing(photo, place));
  const picture = await desk.screenshot({ omitBackground: true });
  await desk.close();
  return reduceColours(picture);
};
