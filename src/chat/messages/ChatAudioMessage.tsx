/*
 * Draws a voice message as a round button beside a still wave picture in a bubble, and plays the
 * file on a press. The function that stops the sound is kept in a ref, shared by the button and
 * the cleanup on unmount, while the state only chooses the icon and the label.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundButton } from '../../components/RoundButton';
import { playSound } from '../../platform/sound';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Bubble, type MessageProps } from './Bubble';
import { chatFile } from './files';

/** A voice message. The sound stops when the message is scrolled far away or the chat is left. */
export const ChatAudioMessage = (props: MessageProps) => {
  const { item, kind, isMyMessage } = props;
  const { t } = useTranslation();
  const [isPlaying, setPlaying] = useState(false);
  const stopSound = useRef<() => void>(undefined);
  // Reads the ref at unmount, not at mount, so it ends the sound started last. Before a first
  // press there is none, and nothing happens.
  useEffect(() => () => stopSound.current?.(), []);

  const press = () => {
    stopSound.current?.();
    setPlaying(false);
    const voice = chatFile(kind, item.file);
    // `isPlaying` still has the value of the last render, despite the `setPlaying(false)` above.
    // So a press during playback only stops, and the next one starts the sound anew.
    if (!isPlaying && voice) stopSound.current = playSound(voice, setPlaying);
  };
  const Voice = isMyMessage ? images.VoiceLight : images.VoiceDark;
  return (
    <Bubble {...props} style={{ width: '80%' }}>
      <View style={styles.row}>
        <RoundButton
          label={t(isPlaying ? 'history.pause' : 'history.play')}
          size={42}
          onPress={press}
        >
          <MaterialCommunityIcons
            name={isPlaying ? 'pause' : 'play'}
            size={26}
            color={colors.white}
          />
        </RoundButton>
        <Voice />
      </View>
    </Bubble>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
});
