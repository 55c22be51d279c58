import { type Described, type Kind, list, number, record } from '../api/record';
import { keepIdentity } from '../store/keepIdentity';
import { barkingTrail, barkRecord, deviceRecord, deviceTrail, hunterTrail } from './records';

/** A list that may be missing when it is empty. */
const optionalList =
  <Item>(item: Kind<Item>): Kind<Item[]> =>
  (given, leftOut) =>
    list(item)(given ?? [], leftOut);

/** Everything on the map that moves. */
const whole = record({
  devices: list(deviceRecord),
  deviceTrails: optionalList(deviceTrail),
  barkingDevices: optionalList(number),
  barks: optionalList(barkRecord),
  hunterTrails: optionalList(hunterTrail),
  barkingTrails: optionalList(barkingTrail),
});
export type CombinedReply = Described<typeof whole>;

/** Gives the last output again as long as the input stays the same. */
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
 * Reads the lists of a reply. The same body gives the last lists again; of another body, whatever
 * equals the last one stays the same object.
 */
export const combinedReply: Kind<CombinedReply> = remembering<unknown, CombinedReply | undefined>(
  (body, before, leftOut) => {
    const lists = whole(body, leftOut);
    return lists && keepIdentity(before, lists);
  },
);
