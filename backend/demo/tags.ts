/*
 * Builds the demo's map tags, the lists of types and animals to choose from, and the pictures that
 * some of the tags carry. It is all worked out once, when the module loads, and the order matters:
 * `animal` looks up numbers in `mammals` and `birds` while `demoTags` is being built. Tags name
 * their pictures by file, so those names must match keys of `tagPhotos`. Each picture is an SVG
 * text made of a sky, two rows of trees and some details between them.
 */
import texts from '../../src/resources/translations/en.json';
import type { StoredFile } from '../model';
import { toPlace } from '../world/spot';

export type Tag = {
  id: number;
  name: string;
  description: string;
  type: string;
  sub_type: string;
  /**
   * For the demo tags, the animal's number in `mammals` or `birds`, or an empty string where no
   * animal is meant.
   */
  animal_type: number | string;
  latitude: number;
  longitude: number;
  images: { file: string }[];
  user_id: number;
  /** 0 for a tag of the user's own. */
  team_id: number;
};

const { types, subTypes } = texts.newTag;

/** Types of the app's own marks on the map, which users can't choose for a tag. */
const notChosen = ['pin', 'warning', 'korvalun'];

/**
 * The translation key itself serves as the type and the label is left out. A key added to the
 * translations turns up here unless `notChosen` names it.
 */
export const tagTypes = Object.keys(types)
  .filter(type => !notChosen.includes(type))
  .map(type => ({ type }));

/**
 * Numbers follow the order of the translations: with a `firstId` of 101, the third name gets 103.
 * Inserting or moving a name there shifts the numbers of those behind it.
 */
const catalogue = (animals: Record<string, string>, firstId: number) =>
  Object.entries(animals).map(([key, name], place) => ({ id: firstId + place, key, name }));

/**
 * Mammals count from 1 and birds from 101, so the two ranges stay apart as long as there are no
 * more than 100 mammals.
 */
export const mammals = catalogue(subTypes.mammal, 1);
export const birds = catalogue(subTypes.bird, 101);

/**
 * Returns the two fields that belong together, ready to be spread into a tag. A key that is not in
 * the list raises no error but gives 0, a number that neither list uses.
 */
const animal = (kind: 'mammal' | 'bird', key: string) => ({
  sub_type: kind,
  animal_type: (kind === 'bird' ? birds : mammals).find(entry => entry.key === key)?.id ?? 0,
});

const DEMO = 1001;
const KARIN = 1002;
/**
 * Raised before it is used, so the first tag gets 501 and the last of the nineteen 519. A tag
 * inserted between others renumbers those after it.
 */
let lastId = 500;

/** `x` and `y` are metres east and north of the middle of the hunt. */
const tag = (type: string, x: number, y: number, name: string, rest: Partial<Tag> = {}): Tag => ({
  id: ++lastId,
  name,
  description: '',
  type,
  sub_type: '',
  animal_type: '',
  ...toPlace({ x, y }),
  images: [],
  user_id: DEMO,
  team_id: 0,
  ...rest,
});

/** What a hunter has marked on his land over the years. */
export const demoTags = [
  tag('hunting_tower', -620, 540, '7', { description: 'New ladder since August.' }),
  tag('hunting_tower', 760, 830, '12', {
    description: 'Looks out over the clearing. Mind the third step.',
    images: [{ file: 'tower12.svg' }],
  }),
  tag('hunting_stand', 150, -760, 'Old oak'),
  tag('hunting_cabine', -1050, -420, 'The hut', { description: 'Coffee at half past six.' }),
  tag('observation', 930, -180, 'Moose bull', {
    ...animal('mammal', 'moose'),
    description: 'Ten points, with two cows.',
    images: [{ file: 'dawn.svg' }, { file: 'bog.svg' }, { file: 'night.svg' }],
  }),
  tag('observation', -330, 1290, 'Black grouse', animal('bird', 'black_grouse')),
  tag('trailcam', 420, 330, 'Cam 2', {
    description: 'Batteries changed in September.',
    images: [{ file: 'night.svg' }],
  }),
  tag('feeding_place', -880, 1010, 'Maize'),
  tag('saltlick', 1240, 420, 'Salt'),
  tag('den', -420, -1750, 'Badgers', { description: 'Keep the dogs away.' }),
  tag('roadblock', 560, -1130, 'Barrier'),
  tag('footbridge', -1330, 310, 'Bridge'),
  tag('tracks', 90, 860, 'Lynx', animal('mammal', 'eurasian_lynx')),
  tag('hunting_tower', 480, 1350, '3', { user_id: KARIN }),
  tag('hunting_tower', -4900, 700, 'Lake tower', { team_id: 601 }),
  tag('hunting_stand', -3600, -400, 'Birch stand', { team_id: 601, user_id: KARIN }),
  tag('hunting_cabine', 3000, -1200, 'Gravel pit', { team_id: 602, user_id: KARIN }),
  tag('hunting_tower', 5100, 900, '1', { team_id: 602, user_id: KARIN }),
  tag('hunting_tower', 4000, 1100, '2', { team_id: 602, user_id: KARIN }),
];

/**
 * A triangle drawn from its tip. For x 100, foot 380 and height 110 the tip is at (100, 270), and
 * the feet are at (122, 380) and (78, 380).
 */
const spruce = (x: number, foot: number, height: number) =>
  `M${x} ${foot - height}l${height * 0.2} ${height}h${-height * 0.4}z`;

/** A row of spruces across the picture, no two alike. */
const forest = (foot: number, height: number, colour: string) => {
  // Remainders stand in for chance, so the picture is the same at every start. Tree 1 stands at 32
  // + 18 = 50 and has 0.6 + 0.13 = 0.73 of the full height.
  const trees = Array.from({ length: 26 }, (_, place) =>
    spruce(place * 32 + ((place * 37) % 19), foot, height * (0.6 + ((place * 53) % 40) / 100)),
  );
  // The ground starts 4 above the trees' feet, so that no gap shows, and reaches the lower edge:
  // for foot 380 it runs from 376 down 224 to 600.
  return `<path fill="${colour}" d="M0 ${foot - 4}h800v${604 - foot}H0z${trees.join('')}"/>`;
};

type Light = { sky: [above: string, below: string]; trees: [far: string, near: string] };

/**
 * SVG paints in the order of the text, so the details cover the far trees and are themselves
 * covered by the near ones.
 */
const scene = (
  { sky: [above, below], trees: [far, near] }: Light,
  details: string,
): StoredFile => ({
  type: 'image/svg+xml',
  bytes: Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="600" viewBox="0 0 800 600">
<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset=".7" stop-color="${below}"/></linearGradient>
<path fill="url(#sky)" d="M0 0h800v600H0z"/>${forest(380, 110, far)}${details}${forest(600, 130, near)}</svg>`,
  ),
});

const sun = (x: number, y: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="42" fill="${colour}"/>`;

export const tagPhotos: Record<string, StoredFile> = {
  'tower12.svg': scene(
    { sky: ['#8fb8d6', '#e6eef0'], trees: ['#5d7a63', '#2c4432'] },
    '<path fill="#6b4a2f" d="M330 190 470 165v26l-140 25zM348 210h104v80H348zM352 290h12l-30 250h-14zM436 290h12l32 250h-14zM338 400h124v9H338z"/><path fill="#2d2018" d="M364 228h72v30h-72z"/>',
  ),
  'dawn.svg': scene(
    { sky: ['#3d4a6b', '#f2a765'], trees: ['#4f4a58', '#1d1f26'] },
    sun(560, 300, '#ffe2ad'),
  ),
  'bog.svg': scene(
    { sky: ['#a9bfca', '#eef0e6'], trees: ['#7b8f80', '#46543a'] },
    '<path fill="#b8a05f" d="M0 400h800v120H0z"/><ellipse cx="420" cy="450" rx="190" ry="22" fill="#dfe8ea"/>',
  ),
  'night.svg': scene(
    { sky: ['#20262b', '#59636a'], trees: ['#3b4348', '#14181b'] },
    `${sun(170, 110, '#cfd6da')}<path fill="#8f9aa0" d="M0 430h800v70H0z"/><path d="M0 0h800v40H0z"/><text x="16" y="28" font-family="monospace" font-size="22" fill="#fff">CAM 2   04:37   3°C</text>`,
  ),
};
