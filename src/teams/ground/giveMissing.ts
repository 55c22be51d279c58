import type { Step } from '../../store/types';

/** Gives the items for which the work fails. */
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

/** Gives the items that the team lacks. Of two equal items each must be given once. */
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
  /** Reads what the team has already. */
  read: Step<Promise<Given[] | false>>;
  isSame: (item: Item, one: Given) => boolean;
  give: (item: Item) => Step<Promise<unknown>>;
};

/**
 * Gives a team those of the items that it lacks, and returns what is still missing afterwards. An
 * earlier try may have given some, or an answer may have got lost: nothing is given twice.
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
