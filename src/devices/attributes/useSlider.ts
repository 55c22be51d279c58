import { useState } from 'react';
import { saveSoon } from '../../components/saveSoon';
import { INTERVALS } from '../../resources/intervals';
import { useFn } from '../../resources/utils';

type Send = (value: number) => Promise<unknown>;

/**
 * Sends the last of many values when no other has come for a moment. Only one value is sent at a
 * time: if two answers overtook each other, the wrong value would stay.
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
  /** Gives true when the value was taken. A value is sent even if the user has left the screen. */
  send: (value: number) => Promise<boolean>;
  /** A refused value stays on the slider, so that the user can try again. */
  keepsRefused?: boolean;
};

/** The value of a slider: shown at once, and sent when the finger has come to rest. */
export const useSlider = ({ stored, send, keepsRefused }: Options) => {
  const [chosen, setChosen] = useState<number>();
  const submit = useFn(async (value: number) => {
    const isTaken = await send(value);
    if (isTaken || !keepsRefused) setChosen(now => (now === value ? undefined : now));
  });
  const [sendLater] = useState(() => whenRested(submit));
  return {
    value: chosen ?? stored,
    onChange: (value: number) => {
      setChosen(value);
      sendLater(value);
    },
  };
};
