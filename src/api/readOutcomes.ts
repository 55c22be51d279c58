import { createSignal } from '../resources/utils/createSignal';

type Answer = { request: string; isGood?: boolean };

const answers = createSignal<Record<string, Answer>>({});

/**
 * Notes how a read went, or that the read goes out for another user or another thing than the last
 * one.
 */
export const noteAnswer = (method: string, { request, isGood }: Answer) => {
  const last = answers.get()[method];
  const isKnown = last?.request === request && (isGood === undefined || last.isGood === isGood);
  if (!isKnown) answers.set({ ...answers.get(), [method]: { request, isGood } });
};

/** False when the latest read of this `method` has failed, and nothing before its first answer. */
export const useAnswer = (method: string) => answers.useValue()[method]?.isGood;
