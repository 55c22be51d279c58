/*
 * Shows users as cards with a checkbox and keeps track of the ticked ones. The selection starts
 * from the `checked` flags in `data`; each tick then updates it here and reports the whole
 * selection through `onChange`. Handing in a new array, even one with equal content, starts again
 * from its flags.
 */
import { type ComponentProps, useState } from 'react';
import { type FlatListProps, StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { getImageSource } from './avatars';
import { Checkbox } from './Checkbox';
import { List } from './List';
import { Participant } from './Participant';
import { ShadowWrapper } from './ShadowWrapper';

export type UserEntry = {
  id: number | string;
  name?: string;
  photo?: string | null;
  icon?: string | null;
  /**
   * Read when a list arrives, not on later ticks; missing means not ticked.
   */
  checked?: boolean;
};

type Props<User> = Omit<ComponentProps<typeof List<User>>, 'data' | 'renderItem'> & {
  data: User[];
  /** Called with the ticked users after every change. */
  onChange: (selection: User[]) => void;
  disabled?: boolean;
  containerStyle?: FlatListProps<User>['contentContainerStyle'];
};

const preselected = <User extends UserEntry>(data: User[]) =>
  data.filter(({ checked }) => checked === true);

/** The selected users. A new list brings its own selection. */
const useSelection = <User extends UserEntry>(data: User[]) => {
  const [source, setSource] = useState(data);
  const [selection, setSelection] = useState(() => preselected(data));
  // Setting state while drawing makes React draw again at once, before rows appear with the old
  // selection. Storing `data` as the source ends this after one round.
  if (source !== data) {
    setSource(data);
    setSelection(preselected(data));
  }
  return [selection, setSelection] as const;
};

export const UserList = <User extends UserEntry>({
  data,
  onChange,
  disabled,
  containerStyle,
  ...list
}: Props<User>) => {
  const [selection, setSelection] = useSelection(data);

  const tick = (user: User, isTicked: boolean) => {
    // Users are compared as objects, not by `id`. With [A, B] selected, ticking C gives [A, B, C],
    // and unticking A then gives [B, C].
    const next = isTicked ? [...selection, user] : selection.filter(entry => entry !== user);
    setSelection(next);
    // Passes `next`, since `selection` still holds the old state during this call.
    onChange(next);
  };

  // `extraData` makes the list redraw its rows after a tick, when `data` itself is unchanged.
  return (
    <List
      automaticallyAdjustKeyboardInsets
      ItemSeparatorComponent={Gap}
      {...list}
      contentContainerStyle={[styles.content, containerStyle]}
      data={data}
      extraData={selection}
      renderItem={({ item }) => (
        <ShadowWrapper viewStyle={styles.card}>
          <Participant
            showName
            name={item.name}
            imageSource={getImageSource(item)}
            containerStyle={{ flex: 1 }}
          />
          <Checkbox
            accessibilityLabel={item.name}
            checked={selection.includes(item)}
            disabled={disabled}
            onChange={isTicked => tick(item, isTicked)}
            style={styles.box}
          />
        </ShadowWrapper>
      )}
    />
  );
};

const Gap = () => <View style={{ height: 10 }} />;

const styles = StyleSheet.create({
  // Room for the cards' shadows.
  content: { padding: 5 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  box: { padding: 13 },
});
