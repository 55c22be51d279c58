import type { Locator, Page } from '@playwright/test';
import type { GuideKey } from '../../src/guides/records';

/**
 * What a step asks to press: the name of a button, or a function that leads to it and finds it. The
 * function finds nothing where nothing is pressed.
 */
type Control = string | RegExp | ((page: Page) => Promise<Locator | undefined>);

// Screens below the open one stay in the page: the last button of a name lies on top.
const button = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: true })
    .or(page.getByRole('menuitem', { name, exact: true }))
    .last();

export const findControl = async (page: Page, control: Control) =>
  typeof control === 'function' ? control(page) : button(page, control);

const MENU = 'Menu';
/** The disc that is to be pressed: the button round it is as high as the whole tab bar. */
const CENTRE_MENU: Control = async page => page.getByTestId('centre-button').locator('> *').first();
const USER = 'Demo Hunter';

/**
 * Draws an outline and finds its first corner, which closes it and lies about where the hotspot is.
 */
const draw =
  (...corners: [x: number, y: number][]): Control =>
  async page => {
    const first = button(page, 'Close the outline');
    await button(page, 'Undo').waitFor();
    for (const [x, y] of corners) await page.touchscreen.tap(x, y);
    return first;
  };

const createNamed =
  (name: string): Control =>
  async page => {
    await page.getByPlaceholder('Name').last().fill(name);
    return button(page, 'Create');
  };

/** The controls of each guide in the order of its steps: pressing one leads to the next. */
export const walks: Record<GuideKey, Control[]> = {
  newDevice: [MENU, 'Devices', 'Add new device', 'Add device'],
  newOmviraDevice: [
    MENU,
    'Devices',
    async page => {
      await button(page, /^Truck, /).click();
      return button(page, 'Profile settings');
    },
    /^Scan/,
    'Add',
    async page => {
      await page.getByPlaceholder('Enter MAC address').fill('A1B2C3D4E5F7');
      await button(page, 'Add').click();
      return button(page, 'Save');
    },
  ],
  dogProfile: [
    MENU,
    'Devices',
    async page =>
      button(page, /^Bella, /)
        .locator('> *')
        .last(),
    'Profile settings',
    'Save',
  ],
  huntingGround: [
    CENTRE_MENU,
    'Hunting ground',
    async page => {
      await button(page, 'Create hunting ground').click();
      return findControl(page, draw([228, 280], [90, 330], [160, 430]));
    },
    createNamed('Fox hill'),
  ],
  subArea: [
    CENTRE_MENU,
    'Hunting ground',
    'North ground',
    'Add: Sub areas',
    draw([176, 234], [90, 270], [150, 330]),
    createNamed('Elk meadow'),
  ],
  forbiddenArea: [
    CENTRE_MENU,
    'Hunting ground',
    'North ground',
    'Add: Forbidden areas',
    draw([193, 319], [90, 360], [150, 420]),
    createNamed('Bog'),
  ],
  huntingTower: [
    CENTRE_MENU,
    'Tag',
    'Next',
    async page => {
      await button(page, 'Show more').click();
      return button(page, 'Save');
    },
  ],
  planHunt: [
    'Hunt',
    'Plan hunt',
    async page => {
      await button(page, 'Select hunting ground').click();
      await button(page, 'Long lake').click();
      return button(page, 'Save');
    },
    async page => {
      // The planned hunt is on the page after the hunt that is going on.
      await page.getByText('ONGOING').hover();
      await page.mouse.down();
      await page.mouse.move(0, 560, { steps: 5 });
      await page.mouse.up();
      const name = page.getByText('Long lake').first();
      return name.locator('xpath=ancestor::div[.//*[text()="Manage"]][1]');
    },
  ],
  profile: [MENU, USER, async () => undefined, 'Save'],
  changePassword: [MENU, USER, 'Change password', 'Save'],
  licenses: [
    MENU,
    'Licenses',
    'Add a new license',
    async page => {
      const chooser = page.waitForEvent('filechooser');
      await button(page, 'Gallery').click();
      await (await chooser).setFiles('docs/map.jpg');
      await page.getByRole('textbox').last().fill('Hunting licence');
      return button(page, 'Save');
    },
  ],
  createTeam: ['Hunting Teams', 'Create new team', 'Create team'],
};
