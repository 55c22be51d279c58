/*
 * Supplies what an area's form starts from: the colours on offer, the rules that a name must pass,
 * and the values shown at first. openForm turns an outline into those values, and areaRules picks
 * its message by the mode.
 */
import { isFilled, type Rules } from '../../components/form/rules';
import { colors } from '../../resources/colors';
import type { AreaForm, EditingGeofence } from '../records';
import { GEO_MODES, type GeoMode, SUB_AREAS, type SubAreaType } from '../records';

export type AreaKind = { mode: GeoMode; subAreaType: SubAreaType | false };

/** An area that is drawn or edited. */
export type Subject = AreaKind & { outline: EditingGeofence };

/** The colours that an area can have. */
export const colorsObject = [
  { color: '#ffffff', borderColor: '#707070' },
  { color: '#000000' },
  { color: '#eded37' },
  { color: '#16840d' },
  { color: '#71c8e8' },
  { color: '#3c35e0' },
  { color: '#ff00ce' },
  { color: '#9300ff' },
  { color: '#fdaf00' },
  { color: '#6dfc61' },
  { color: '#69551f' },
  { color: '#CE6619' },
];

const USUAL_COLOR = '#3c35e0';

const newColors = {
  [SUB_AREAS.forbidden_area]: colors.red,
  [SUB_AREAS.sub_area]: colors.violet,
};

/** Symbols, emoji and East Asian signs, none of which belongs into a name. */
export const emojiRegex =
  /[\u2300-\u23ff\u2600-\u27bf\u2b50-\u2b55\u2e80-\u2eff\u3000-\u303f\u{1f004}\u{1f0cf}\u{1f18e}\u{1f191}-\u{1f19a}\u{1f1e6}-\u{1f1ff}\u{1f201}-\u{1f251}\u{1f300}-\u{1f64f}\u{1f680}-\u{1faff}]/u;

export const areaRules = (mode: GeoMode): Rules<AreaForm> => ({
  name: [
    [
      isFilled,
      mode === GEO_MODES.geofence
        ? 'geofence.error.nameRequired'
        : 'huntingGround.error.nameRequired',
    ],
    [name => !emojiRegex.test(name), 'registration.error.noSpecialCharset'],
  ],
});

/**
 * '31,32' gives [31, 32]. Undefined and '' give [], because the filter drops the empty piece that
 * Number would turn into the id 0.
 */
const readIds = (ids = '') => ids.split(',').filter(Boolean).map(Number);

/** The values with which the editor opens. */
export const openForm = ({ outline, subAreaType }: Subject): AreaForm => {
  const { id, name, attributes = {}, form } = outline;
  // Only an area without an id takes the colour of its kind; a stored one that has no colour gets
  // the usual one.
  const usualColor = subAreaType && !id ? newColors[subAreaType] : USUAL_COLOR;
  const { color = usualColor, exitAlarm = true, enterAlarm = false, dogs, users } = attributes;
  // Values kept with the outline replace the stored ones as a whole, so what was typed before
  // comes back.
  return form ?? { name, color, exitAlarm, enterAlarm, dogs: readIds(dogs), users: readIds(users) };
};
