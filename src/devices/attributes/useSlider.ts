import { useState } from 'react';
import { saveSoon } from '../../components/saveSoon';
import { INTERVALS } from '../../resources/intervals';
import { useFn } from '../../resources/utils';

type Send = (value: number) => Promise<unknown>;

/**
 * Sends the last of many values once they have rested, and one at a time: two answers that overtook
 * each other would leave the wrong one.
 */
export const whenRested = (send: Send) => {
  let callOff = () => {};
  const due: number[] = [];
  let isSending = false;

  const sendDue = async () => {
    if (isSending) return;
    isSending = true;
    while (due.length) await send(due.splice(0).at(-1) as number);
    isSending = false;
  };
  return (value: number) => {
    callOff();
    callOff = saveSoon(() => {
      due.push(value);
      sendDue();
    }, INTERVALS.short);
  };
};

type Options = {
  stored: number;
  /** True when the value has been taken. It is sent also for a user who has left. */
  send: (value: number) => Promise<boolean>;
  /** What was refused stays on the slider for another try. */
  keepsRefused?: boolean;
};

/** Shows at once what is chosen, and sends it when the finger has come to rest. */
export const useSlider = ({ stored, send, keepsRefused }: Options) => {
  const [wish, setWish] = useState<number>();
  const submit = useFn(async (value: number) => {
    const isTaken = await send(value);
    if (isTaken || !keepsRefused) setWish(now => (now === value ? undefined : now));
  });
  const [sendLater] = useState(() => whenRested(submit));
  return {
    value: wish ?? stored,
    onChange: (value: number) => {
      setWish(value);
      sendLater(value);
    },
  };
};
