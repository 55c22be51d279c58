import type { Recorder } from './recorder.types';

let running: MediaRecorder | undefined;

export const recorder: Recorder = {
  start: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    running = new MediaRecorder(stream);
    running.start();
  },
  stop: () =>
    new Promise(resolve => {
      const ended = running;
      running = undefined;
      if (!ended) return resolve(undefined);
      ended.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data));
      ended.stop();
      for (const track of ended.stream.getTracks()) track.stop();
    }),
};
