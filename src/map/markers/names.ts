import type { DeviceRecord } from '../../devices/records';

/** A tracker's name as it fits over a head; one without a name goes by the end of its number. */
export const dogLabel = ({ name, data }: Pick<DeviceRecord, 'name' | 'data'>) =>
  name?.trim().split(/\s+/)[0] || String(data?.uniqueid ?? '').slice(-4);

const LONG_WORD = 5;
const ROOMY = 70;

/** "Karin Lindberg" becomes "Karin L." unless the head is large and the first name short. */
export const hunterLabel = (name: string | undefined, size: number) => {
  const words = (name ?? '').trim().split(/ +/);
  const [first, second] = words;
  const isShortened = second && (size < ROOMY || first.length > LONG_WORD);
  return isShortened ? `${first} ${[...second][0]}.` : words.join(' ');
};
