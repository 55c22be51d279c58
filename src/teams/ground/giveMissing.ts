import type { Step } from '../../store/types';

/** Those for which the work fails. */
const whichFail = async <Item>(items: Item[], work: (item: Item) => Promise<unknown>) => {
  const failed = new Set<Item>();
  const left = items.values();
  const workOn = async () => {
    for (const item of left) if (!(await work(item))) failed.add(item);
  };
  // Three at a time: a file may hold hundreds, and the dogs on the map want a connection, too.
  await Promise.all([workOn(), workOn(), workOn()]);
  return items.filter(item => failed.has(item));
};

/** Of two that are alike each counts. */
const lacking = <Item, Given>(
  items: Item[],
  given: Given[],
  isSame: (item: Item, one: Given) => boolean,
) => {
  const left = [...given];
  return items.filter(item => {
    const place = left.findIndex(one => isSame(item, one));
    if (place >= 0) left.splice(place, 1);
    return place < 0;
  });
};

type Way<Item, Given> = {
  /** What the team has already. */
  read: Step<Promise<Given[] | false>>;
  isSame: (item: Item, one: Given) => boolean;
  give: (item: Item) => Step<Promise<unknown>>;
};

/**
 * Gives a team whatever it lacks of these, and tells what it still lacks then. An earlier try may have
 * given some of them, or an answer may have got lost: nothing is given twice.
 */
export const giveMissing =
  <Item, Given>(items: Item[], { read, isSame, give }: Way<Item, Given>): Step<Promise<Item[]>> =>
  async dispatch => {
    const given = items.length > 0 && (await dispatch(read));
    if (!given) return items;
    const missing = lacking(items, given, isSame);
    const failed = await whichFail(missing, item => dispatch(give(item)));
    const now = failed.length > 0 && (await dispatch(read));
    if (!now) return failed;
    const lost = lacking(items, now, isSame);
    return failed.filter(item => lost.includes(item));
  };
