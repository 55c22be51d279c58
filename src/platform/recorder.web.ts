/*
 * Records the microphone with the browser's MediaRecorder and gives the result as an object URL.
 * `running` hands the recording from `start` to `stop`.
 */
import type { Recorder } from './recorder.types';
import { keepSilence } from './silence';

let running: MediaRecorder | undefined;

export const recorder: Recorder = {
  start: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    running = new MediaRecorder(stream);
    running.start();
    keepSilence(true);
  },
  stop: () =>
    new Promise(resolve => {
      const ended = running;
      running = undefined;
      keepSilence(false);
      if (!ended) return resolve(undefined);
      // Set before `stop`, because the recorder delivers its data only after that call.
      ended.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data));
      ended.stop();
      for (const track of ended.stream.getTracks()) track.stop();
    }),
};
