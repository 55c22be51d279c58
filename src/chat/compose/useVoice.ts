import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { note } from '../../api/note';
import { offerSettings } from '../../components/offerSettings';
import { useIsSeen } from '../../components/WhileSeen';
import { permissions } from '../../platform/permissions';
import { recorder } from '../../platform/recorder';
import { playSound } from '../../platform/sound';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { Conversation, PendingAttachment } from '../records';
import { attach, detach } from '../sending/files';

const isAllowed = async () => {
  const answer = await permissions.request('microphone').catch(() => 'denied');
  return answer !== 'denied' && answer !== 'blocked';
};

/**
 * Records a voice message. Leaving the conversation ends the recording, which then waits there to be sent.
 */
export const useVoice = (to: Conversation, pending?: PendingAttachment) => {
  const dispatch = useAppDispatch();
  const isOpen = useMounted();
  const { isFocused } = useNavigation();
  const [isRecording, setRecording] = useState(false);
  const stage = useRef<'starting' | 'recording' | 'ending'>(undefined);
  const departures = useRef(0);
  const stopSound = useRef<() => void>(undefined);

  const recordAudioLaunch = async () => {
    if (stage.current) return;
    stage.current = 'starting';
    try {
      if (!(await isAllowed())) offerSettings('audioPermission');
      else if (isOpen() && isFocused()) {
        // Departures count only from here: the phone's question about the microphone may have covered the
        // app.
        const before = departures.current;
        await recorder.start();
        if (departures.current === before) stage.current = 'recording';
        else await recorder.stop();
      }
    } catch (failure) {
      note('The recorder does not start', failure);
    }
    if (stage.current === 'starting') stage.current = undefined;
    setRecording(stage.current === 'recording');
  };

  /** Ends the recording, and attaches it if `isWanted`. Only then can the next recording begin. */
  const end = async (isWanted: boolean) => {
    if (stage.current !== 'recording') return;
    stage.current = 'ending';
    const uri = await recorder.stop().catch(failure => note('The recording is lost', failure));
    if (uri && isWanted) await dispatch(attach({ type: 'voice', to, file: { uri } }));
    stage.current = undefined;
    setRecording(false);
    return uri;
  };

  /** Ends the recording and plays it once: the user hears what he is about to send. */
  const recordAudioStopLaunch = async () => {
    const uri = await end(true);
    if (uri && isOpen()) stopSound.current = playSound(uri);
  };

  const handleClearAttached = () => {
    stopSound.current?.();
    end(false);
    if (pending) dispatch(detach(pending));
  };

  const leave = useFn(() => {
    departures.current += 1;
    stopSound.current?.();
    end(true);
  });
  // Leaving ends the recording: no microphone listens on below another screen or in a pocket.
  const isSeen = useIsSeen();
  useEffect(() => (isSeen ? leave : undefined), [isSeen, leave]);

  return { isRecording, recordAudioLaunch, recordAudioStopLaunch, handleClearAttached };
};
