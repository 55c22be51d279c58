import { type Described, type Kind, list, number, record } from '../api/record';
import { keepIdentity } from '../store/keepIdentity';
import { barkingTrail, barkRecord, deviceRecord, deviceTrail, hunterTrail } from './records';

/** A list that may be missing when it is empty. */
const some =
  <Item>(item: Kind<Item>): Kind<Item[]> =>
  (given, leftOut) =>
    list(item)(given ?? [], leftOut);

/** Everything on the map that moves. */
const whole = record({
  devices: list(deviceRecord),
  deviceTrails: some(deviceTrail),
  barkingDevices: some(number),
  barks: some(barkRecord),
  hunterTrails: some(hunterTrail),
  barkingTrails: some(barkingTrail),
});
export type CombinedReply = Described<typeof whole>;

/** Does its work only for another input than the last one. */
const remembering = <Input, Output>(
  work: (input: Input, before?: Output, leftOut?: unknown[]) => Output,
) => {
  let last: { input: Input; output: Output } | undefined;
  return (input: Input, leftOut?: unknown[]) => {
    if (!last || last.input !== input) last = { input, output: work(input, last?.output, leftOut) };
    return last.output;
  };
};

const parse = remembering((text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
});

/** Doesn't parse the same text twice: most refreshes bring what the last one has brought. */
export const readBody = (text: string) => text && parse(text);

/**
 * Gives the last lists again for the same body. For another one, whatever is equal in both stays
 * the same object.
 */
export const combinedReply: Kind<CombinedReply> = remembering<unknown, CombinedReply | undefined>(
  (body, before, leftOut) => {
    const lists = whole(body, leftOut);
    return lists && keepIdentity(before, lists);
  },
);
