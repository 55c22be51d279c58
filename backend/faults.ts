import { type Refusal, refusals } from './refusals';
import type { Reply } from './router';

type Rule = { path: RegExp; times: number; reply?: Reply; drops?: boolean };

/** Plays failures for tests: error replies of a real server, connections lost in a real forest. */
export type Faults = {
  /** Answers the next calls of this path with `reply`: all of them, or only so many `times`. */
  answer: (path: RegExp, reply: Reply, times?: number) => void;
  /** Cuts the connection instead of answering. */
  drop: (path: RegExp, times?: number) => void;
  refuseNextLogin: (refusal: Refusal) => void;
  clear: () => void;
  /** The rules that apply to a call; each then has one time less. */
  take: (path: string) => Rule[];
};

export const createFaults = (): Faults => {
  let rules: Rule[] = [];
  const add = (rule: Omit<Rule, 'times'>, times = Number.POSITIVE_INFINITY) => {
    rules.push({ ...rule, times });
  };
  return {
    answer: (path, reply, times) => add({ path, reply }, times),
    drop: (path, times) => add({ path, drops: true }, times),
    refuseNextLogin: refusal =>
      add({ path: /^users\/login$/, reply: { body: refusals[refusal] } }, 1),
    clear: () => {
      rules = [];
    },
    take: path => {
      const taken = rules.filter(rule => rule.path.test(path));
      for (const rule of taken) rule.times -= 1;
      rules = rules.filter(rule => rule.times > 0);
      return taken;
    },
  };
};
