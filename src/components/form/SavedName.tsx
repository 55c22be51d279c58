import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { colors } from '../../resources/colors';
import { useFn } from '../../resources/utils/hooks';
import { saveSoon } from '../saveSoon';
import { Text } from '../Text';
import { TextInput } from '../TextInput';

/** The pause after the last typed letter before the name is saved. */
const PAUSE_MS = 2000;

type Props = {
  label: string;
  name: string;
  isMine: boolean;
  rename: (name: string) => Promise<boolean>;
};

/**
 * A name that saves itself after a pause, and at the latest when the screen closes. Never sends two
 * names at once.
 */
const NameField = ({ label, name, rename }: Omit<Props, 'isMine'>) => {
  const [typed, setTyped] = useState(name);
  /**
   * The name that the backend has. Undefined after a failure: nobody knows then which name was
   * stored.
   */
  const saved = useRef<string | undefined>(name);
  const sending = useRef<Promise<unknown>>(Promise.resolve());
  const callOff = useRef<() => void>(undefined);

  const save = useFn((text: string) => {
    callOff.current?.();
    const wish = text.trim();
    sending.current = sending.current.then(async () => {
      if (!wish || wish === saved.current) return;
      saved.current = (await rename(wish)) ? wish : undefined;
    });
  });
  const latest = useRef(typed);
  useEffect(() => () => save(latest.current), [save]);
  // Shows a name that was changed on another phone, unless the user is changing it here.
  useEffect(() => {
    if (latest.current !== saved.current) return;
    latest.current = name;
    saved.current = name;
    setTyped(name);
  }, [name]);

  const type = (text: string) => {
    setTyped(text);
    latest.current = text;
    callOff.current?.();
    callOff.current = saveSoon(() => save(text), PAUSE_MS);
  };

  return (
    <TextInput
      accessibilityLabel={label}
      value={typed}
      onChangeText={text => type(text.replace(/\n/g, ' '))}
      autoCapitalize="sentences"
      returnKeyType="done"
      // Shows a long name whole.
      multiline
      blurOnSubmit
      onSubmitEditing={Keyboard.dismiss}
      style={[styles.name, styles.field]}
    />
  );
};

/** The name of a group of people, which only its owner can change. */
export const SavedName = ({ isMine, ...field }: Props) =>
  isMine ? <NameField {...field} /> : <Text style={styles.name}>{field.name}</Text>;

const styles = StyleSheet.create({
  name: { fontFamily: 'Roboto-Bold', fontSize: 22, textAlign: 'center', color: colors.brown },
  field: {
    minHeight: 52,
    paddingVertical: 11,
    borderBottomWidth: 2,
    borderColor: colors.lightGrey3,
    // Makes the field as high as its text in browsers; phones do that by themselves.
    ...{ fieldSizing: 'content' },
  },
});
