/*
 * Draws the screen for creating a group: a name field and a picker for people, with the create
 * button fixed below the list. The values live in the caller's form, which this screen reads and
 * changes; pressing the button runs what `form.button` brings along. While the form is busy, both
 * the name and the picker are locked.
 */
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { column } from './column';
import { BigButton } from './form/BigButton';
import { FormField } from './form/FormField';
import type { FormOf } from './form/useForm';
import { ScreenFrame } from './ScreenFrame';
import { SectionTitle } from './SectionTitle';
import type { UserEntry } from './UserList';
import { UserPicker } from './UserPicker';

type Values<User> = { name: string; chosen: User[] };

/**
 * `chosen` and `onChange` are left out because the form supplies them; the picker's other
 * properties pass straight through.
 */
type Props<User extends UserEntry> = Omit<
  ComponentProps<typeof UserPicker<User>>,
  'chosen' | 'onChange'
> & {
  title: string;
  nameLabel: string;
  /** Heading above the people who can be picked. */
  usersTitle: string;
  createLabel: string;
  form: Pick<
    FormOf<Values<User>>,
    'values' | 'isBusy' | 'change' | 'field' | 'button' | 'mayLeave'
  >;
  /** True when the group exists already under this name, and only the rest is still to be sent. */
  isMade: boolean;
  picture?: ReactNode;
};

/** The screen on which a group of people gets its name and its first members. */
export const NewGroup = <User extends UserEntry>({
  title,
  nameLabel,
  usersTitle,
  createLabel,
  form,
  isMade,
  picture,
  disabled,
  ...picker
}: Props<User>) => {
  const { goBack } = useNavigation();
  // The form may refuse, so the screen goes back only after `mayLeave` has resolved to true.
  const leave = async () => {
    if (await form.mayLeave()) goBack();
  };
  // Once the group is made, its name becomes read-only while the choice of people stays open, so a
  // further attempt can still change who is added. The caller's `disabled` locks the picker, but
  // not the name. The name field is the list's header and so scrolls away with the people.
  return (
    <ScreenFrame bgFill title={title} onBack={leave}>
      <UserPicker
        {...picker}
        chosen={form.values.chosen}
        onChange={chosen => form.change({ chosen })}
        disabled={form.isBusy || disabled}
        style={{ flex: 1 }}
        containerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.head}>
            {picture}
            <FormField
              {...form.field('name')}
              readOnly={form.isBusy || isMade}
              placeholder={nameLabel}
              autoCapitalize="sentences"
            />
            <SectionTitle>{usersTitle}</SectionTitle>
          </View>
        }
      />
      <View style={styles.button}>
        <BigButton {...form.button}>{createLabel}</BigButton>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 20 },
  head: { gap: 20, marginBottom: 10 },
  button: { ...column, padding: 16 },
});
