/*
 * Checks that the steps, the hotspots and the arithmetic of the frame fit together.
 */
import { i18n } from '../../resources/i18n';
import { type GuideKey, guideTypes } from '../records';
import { frameOf, placeIn } from './frame';
import { guideSteps } from './guideSteps';

const places = (guide: GuideKey, height: number) =>
  guideSteps(guideTypes[guide], i18n.texts).pulse.map(hotspot => placeIn(frameOf(height), hotspot));

it('lays the hotspot on the control that the picture shows', () => {
  // 844 less 310 for the texts leaves 534; half of that is the width.
  expect(frameOf(844)).toEqual({ height: 534, width: 267 });
  const [menuButton] = places('newDevice', 844);
  // 6% of 534 high and 12% of 267 wide: both 32.04, so the spot is round.
  expect(menuButton?.size.height).toBeCloseTo(32.04);
  expect(menuButton?.size.width).toBeCloseTo(32.04);
  expect(menuButton?.position.top).toBeCloseTo(59.27);
  expect(menuButton?.position.left).toBeCloseTo(35.24);
});

it('shows no hotspot where nothing is to be pressed, or while there is no room for the picture', () => {
  expect(places('profile', 844).map(Boolean)).toEqual([true, true, false, true]);
  // A height of 310 leaves a frame of 0, and so no hotspot has a size.
  expect(places('newDevice', 310).some(Boolean)).toBe(false);
});

it.each(Object.values(guideTypes))('%s has a text for each picture', guide => {
  const { pulse, text } = guideSteps(guide, i18n.texts);
  expect(text).toHaveLength(pulse.length);
});
