import { AudioModule, type AudioRecorder, RecordingPresets, setAudioModeAsync } from 'expo-audio';
import { platformName } from './platformName';
import type { Recorder } from './recorder.types';
import { keepSilence } from './silence';

/** MPEG-4 with AAC on both phones. */
const { android, ios, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
const options = { ...common, ...(platformName() === 'ios' ? ios : android) };

let running: AudioRecorder | undefined;

/** While an iPhone may record, it plays everything as softly as a phone call. */
const allowRecording = (allowsRecording: boolean) => {
  keepSilence(allowsRecording);
  return setAudioModeAsync({ allowsRecording, playsInSilentMode: true });
};

export const recorder: Recorder = {
  start: async () => {
    try {
      await allowRecording(true);
      const made = new AudioModule.AudioRecorder(options);
      await made.prepareToRecordAsync();
      made.record();
      running = made;
    } catch (failure) {
      await allowRecording(false).catch(() => undefined);
      throw failure;
    }
  },
  stop: async () => {
    const ended = running;
    running = undefined;
    if (!ended) return;
    const answer: unknown = await ended.stop().finally(() => allowRecording(false));
    if (platformName() === 'ios') return ended.uri ?? undefined;
    // Android goes on naming the file if nothing was recorded, but leaves it out of this answer.
    return (answer as { url?: string }).url;
  },
};
