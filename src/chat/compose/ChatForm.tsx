/*
 * Lets the user write, record and attach, and sends the result to one conversation. The text is a
 * draft in the store and the files are read from there too, while this component itself keeps only
 * passing things such as the open menu. One round button changes between stop, send and microphone
 * according to what is there. Sending hands the text and the files to separate steps, so they
 * don't wait for each other here. The menu and the keyboard take turns: opening one closes the
 * other.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RoundButton } from '../../components/RoundButton';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { TextInput, type TextInputHandle } from '../../components/TextInput';
import { BottomPanelGalleryPhotos } from '../../map/managers';
import { keepKeyboard } from '../../platform/keepKeyboard';
import { onKeyboard } from '../../platform/keyboard';
import { platformName } from '../../platform/platformName';
import { playSound } from '../../platform/sound';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { type Conversation, keyOf } from '../records';
import { sendFiles, useFiles, useUpload } from '../sending/files';
import { sendText } from '../sending/outbox';
import { setDraft } from '../setters';
import { AttachmentMenu } from './AttachmentMenu';
import { ChatAttachedFiles } from './ChatAttachedFiles';
import { useTyping } from './useTyping';
import { useVoice } from './useVoice';

const sent = require('../../../assets/message.wav');

/**
 * Taken from the icon component's own props, so the compiler refuses a name that it doesn't know.
 */
type Icon = ComponentProps<typeof MaterialCommunityIcons>['name'];

/** Height of the iPhone's own bar at the lower edge, which the open keyboard covers. */
const useFoot = () => {
  const { bottom } = useSafeAreaInsets();
  const [isTyping, setTyping] = useState(false);
  // React uses what `onKeyboard` returns as the cleanup, so that has to be the function that ends
  // the listening.
  useEffect(() => onKeyboard(setTyping), []);
  // With a lower inset of 34 an iPhone gets 34 while the keyboard is closed and 0 while it is
  // open. Other platforms get 0 in both cases.
  return platformName() === 'ios' && !isTyping ? bottom : 0;
};

const DOUBLE_PRESS_MS = 500;

/**
 * Blocks the button for a moment after each press. A press gives the button another meaning, and the second
 * half of a double press would trigger that.
 */
const useSinglePress = () => {
  const [isPressed, setPressed] = useState(false);
  useEffect(() => {
    if (!isPressed) return;
    // The last argument is handed to `setPressed`, so the block ends after half a second. The
    // cleanup stops the timer if the form goes away before that.
    const timer = setTimeout(setPressed, DOUBLE_PRESS_MS, false);
    return () => clearTimeout(timer);
  }, [isPressed]);
  // Wraps a handler so that a press starts the block. It doesn't refuse presses itself: the button
  // has to be disabled while `isPressed` is true, as `act` does.
  const once = (onPress: () => void) => () => {
    setPressed(true);
    onPress();
  };
  return { isPressed, once };
};

/**
 * Without `onClose` the row has no remove button. That is the case while an upload runs, when the
 * recording must stay.
 */
const VoiceRow = ({ onClose }: { onClose?: () => void }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.voice}>
      <MaterialCommunityIcons name="file-music" size={24} color={colors.yelow} />
      <Text style={styles.attached}>{t('chat.fileAttached')}</Text>
      {onClose && (
        <RoundButton
          label={`${t('button.remove')}: ${t('chat.fileAttached')}`}
          size={26}
          onPress={onClose}
        >
          <MaterialCommunityIcons name="close" size={18} color={colors.white} />
        </RoundButton>
      )}
    </View>
  );
};

/** The text field with the buttons to send, record and attach. What is not sent stays in its conversation. */
export const ChatForm = ({ to }: { to: Conversation }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const foot = useFoot();
  const field = useRef<TextInputHandle>(null);
  // Read by the key of the conversation, so another conversation brings its own draft into the
  // field.
  const text = useAppSelector(({ chatReducer }) => chatReducer.drafts[keyOf(to)] ?? '');
  const { attached, voice } = useFiles(to);
  const isBusy = useUpload(to) !== undefined;
  const updateTyping = useTyping(to);
  const { isRecording, ...speaking } = useVoice(to, voice);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const { isPressed, once } = useSinglePress();

  // Takes the focus away once the keyboard is closed. A field that kept it would fire no `onFocus`
  // at the next press, and it is `onFocus` that closes the menu.
  useEffect(() => onKeyboard(isOpen => isOpen || field.current?.blur()), []);

  // Each change goes to the store first and comes back as the field's value.
  const type = (typed: string) => {
    dispatch(setDraft(to, typed));
    updateTyping();
  };
  const toggleMenu = () => {
    // The menu opens above the field, and the keyboard would take the room that it needs.
    Keyboard.dismiss();
    setMenuOpen(!isMenuOpen);
  };
  const handleSendPress = () => {
    setMenuOpen(false);
    if (text) {
      playSound(sent);
      // Emptying the draft doesn't affect the sending: `text` still holds the value from the
      // render in which the button was pressed.
      dispatch(setDraft(to, ''));
      dispatch(sendText(to, text));
    }
    if (attached.length > 0) BottomPanelGalleryPhotos.close();
    // Dispatched without a condition, thus also after a text with nothing attached or during a
    // running upload. `sendFiles` has to cope with both.
    dispatch(sendFiles(to));
  };
  const record = () => {
    setMenuOpen(false);
    speaking.recordAudioLaunch();
  };

  // Only `disabled` makes the button pale. The short block after a press also disables it but
  // leaves its look alone, as it would otherwise flicker at each press.
  const act = (icon: Icon, label: string, onPress: () => void, disabled = false) => (
    <RoundButton
      label={label}
      size={45}
      disabled={disabled || isPressed}
      style={disabled && styles.idle}
      onPress={once(onPress)}
    >
      <MaterialCommunityIcons name={icon} size={24} color={colors.white} />
    </RoundButton>
  );
  // The order of the cases matters. With "Hi" in the field and a recording running, the button
  // stops the recording. Once that is done the same "Hi" makes it a send button, and only with no
  // text, no files and no recording is it a microphone.
  const action = () => {
    // A recording has to be complete before it can go out.
    if (isRecording) return act('stop', t('chat.stopRecording'), speaking.recordAudioStopLaunch);
    // Never disabled: a text need not wait for a film that is on its way.
    if (text) return act('send', t('button.send'), handleSendPress);
    // Files alone have to wait: while an upload runs, the button is there but disabled.
    if (attached.length > 0 || voice) return act('send', t('button.send'), handleSendPress, isBusy);
    return act('microphone', t('chat.record'), record);
  };

  return (
    <View {...keepKeyboard} style={{ paddingBottom: foot }}>
      {attached.length > 0 && <ChatAttachedFiles files={attached} isLocked={isBusy} />}
      {(voice || isRecording) && (
        <VoiceRow onClose={isBusy ? undefined : speaking.handleClearAttached} />
      )}
      <View style={styles.row}>
        {isMenuOpen && <AttachmentMenu to={to} onClose={() => setMenuOpen(false)} />}
        <ShadowWrapper containerViewStyle={{ flex: 1 }} viewStyle={styles.band}>
          <TextInput
            ref={field}
            multiline
            placeholder={t('message')}
            accessibilityLabel={t('message')}
            autoCapitalize="sentences"
            value={text}
            onChangeText={type}
            onFocus={() => setMenuOpen(false)}
            style={styles.field}
          />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${t('chat.file')}, ${t('chat.picture')}`}
            aria-expanded={isMenuOpen}
            style={styles.toggle}
            onPress={toggleMenu}
          >
            <MaterialCommunityIcons name="image-plus" size={24} color={colors.grey} />
          </Pressable>
        </ShadowWrapper>
        {action()}
      </View>
    </View>
  );
};

/**
 * One line of the field, the toggle and the round button are all 45 high. As the field grows up to
 * 90, `flex-end` keeps both buttons at its lower edge, and beyond that the text scrolls. The
 * band's radius of 23 is about half of 45, which makes its ends round while there is one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10, padding: 10 },
  band: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderRadius: 23,
    backgroundColor: colors.white,
  },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 45,
    maxHeight: 90,
    paddingVertical: 12,
    paddingLeft: 18,
    outlineStyle: 'solid',
    outlineWidth: 0,
    // Makes the field as high as its text in browsers; phones do that by themselves.
    ...{ fieldSizing: 'content' },
  },
  toggle: { width: 48, height: 45, alignItems: 'center', justifyContent: 'center' },
  idle: { opacity: 0.5 },
  voice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 14,
    marginTop: 8,
  },
  attached: { flex: 1, fontFamily: 'Roboto-Bold', fontSize: 15, color: colors.brown },
});
