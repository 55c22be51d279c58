/*
 * Checks the bearing between two fixes and the short way round for a rotation.
 */
import { bearingBetween, turnTo } from './course';

const here = { latitude: 60, longitude: 15 };

it.each([
  ['north', { latitude: 60.1, longitude: 15 }, 0],
  ['east', { latitude: 60, longitude: 15.1 }, 90],
  ['south', { latitude: 59.9, longitude: 15 }, 180],
  ['west', { latitude: 60, longitude: 14.9 }, 270],
  ['nowhere', here, undefined],
  ['to a fix without a place', { latitude: null, longitude: null }, undefined],
  ['to a tracker that has no satellites yet', { latitude: 0, longitude: 0 }, undefined],
])('tells who went %s', (_where, next, bearing) => {
  expect(bearingBetween(here, next)).toBe(bearing);
});

// Rotations add up beyond a full circle: from 725 to course 0 the turn is 355, taken as -5, which
// gives 720.
it.each([
  [350, 10, 370],
  [10, 350, -10],
  [0, 180, 180],
  [270, 90, 450],
  [725, 0, 720],
  [-30, 100, 100],
])('turns the short way from %d to show %d', (rotation, course, next) => {
  expect(turnTo(rotation, course)).toBe(next);
});
