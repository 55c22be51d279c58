import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { colors } from '../../resources/colors';
import { useFn } from '../../resources/utils/hooks';
import { saveSoon } from '../saveSoon';
import { Text } from '../Text';
import { TextInput } from '../TextInput';

/** Milliseconds after the last letter. */
const PAUSE_MS = 2000;

type Props = {
  label: string;
  name: string;
  isMine: boolean;
  rename: (name: string) => Promise<boolean>;
};

/** Saved by itself, one name after the other, and at the latest when the screen closes. */
const NameField = ({ label, name, rename }: Omit<Props, 'isMine'>) => {
  const [typed, setTyped] = useState(name);
  /** Nothing once an answer was lost: nobody knows then which name has been kept. */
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
  // It may be changed on another phone, too.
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
      // A long name shows whole, as it does to all others.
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
    // As high as its text, which phones see to by themselves.
    ...{ fieldSizing: 'content' },
  },
});
