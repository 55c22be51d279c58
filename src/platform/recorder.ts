import { AudioModule, type AudioRecorder, RecordingPresets, setAudioModeAsync } from 'expo-audio';
import { platformName } from './platformName';
import type { Recorder } from './recorder.types';

/** MPEG-4 with AAC on both phones. */
const { android, ios, web: _, ...common } = RecordingPresets.HIGH_QUALITY;
const options = { ...common, ...(platformName() === 'ios' ? ios : android) };

let running: AudioRecorder | undefined;

/** While an iPhone may record, it plays everything as softly as a phone call. */
const allowRecording = (allowsRecording: boolean) =>
  setAudioModeAsync({ allowsRecording, playsInSilentMode: true });

export const recorder: Recorder = {
  start: async () => {
    await allowRecording(true);
    const made = new AudioModule.AudioRecorder(options);
    await made.prepareToRecordAsync();
    made.record();
    running = made;
  },
  stop: async () => {
    const ended = running;
    running = undefined;
    if (!ended) return;
    await ended.stop();
    await allowRecording(false);
    return ended.uri ?? undefined;
  },
};
