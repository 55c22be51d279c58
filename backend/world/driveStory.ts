import { chance, mix } from './random';
import { ahead, bearing, distance, type Spot } from './spot';
import { HOUR_MS, SAMPLE_MS, type Sample, type Story } from './story';

/** Time between two reports of a parked vehicle. */
const PARKED_REPORT_MS = 300_000;
const ACCELERATION = 0.6;

/** Once an hour the vehicle drives to the other end of its road, and the next hour back. */
export function driveStory(id: number, worldSeed: number, road: Spot[]): Story {
  const back = [...road].reverse();
  return start => {
    const hour = Math.floor(start / HOUR_MS);
    return drive(start, hour % 2 === 0 ? road : back, mix(worldSeed, id, hour));
  };
}

function drive(start: number, road: Spot[], seed: number): Sample[] {
  const departure = start + PARKED_REPORT_MS * (1 + Math.floor(8 * chance(seed, 0)));
  const pace = 7 + 3 * chance(seed, 1);
  const length = road.reduce((sum, spot, at) => sum + distance(road[Math.max(0, at - 1)], spot), 0);
  const samples: Sample[] = [];
  let driven = 0;
  let speed = 0;
  for (let time = start; time < start + HOUR_MS; time += SAMPLE_MS) {
    driven = Math.min(length, driven + (speed * SAMPLE_MS) / 1000);
    const wasMoving = speed > 0;
    const moves = time >= departure && driven < length;
    // The vehicle speeds up after its start and slows down before its stop.
    const room = 1 + 2 * ACCELERATION * Math.min(driven, length - driven);
    speed = moves ? Math.min(pace, Math.sqrt(room)) : 0;
    if (moves || wasMoving || time % PARKED_REPORT_MS === 0) {
      samples.push({ ...placeOn(road, driven), time, speed, bpm: 0 });
    }
  }
  return samples;
}

function placeOn(road: Spot[], metres: number) {
  let left = metres;
  for (let at = 1; ; at++) {
    const [from, to] = [road[at - 1], road[at]];
    const length = distance(from, to);
    if (left <= length || at === road.length - 1)
      return ahead(from, bearing(from, to), Math.min(left, length));
    left -= length;
  }
}
