/*
 * Edits a group's name in place and saves it without a button. Each change updates the field and a
 * ref and restarts a timer; when the timer runs out, or the component unmounts, the text goes to
 * `save`. Saves are chained on one promise, so a rename starts only after the one before has been
 * answered.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TextInput } from '../../components/TextInput';
import { showFailure, showSuccess } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getContactGroups, updateContactGroupName } from '../groupActions';
import type { ContactGroupRecord } from '../records';

/** Milliseconds after the last letter. */
const PAUSE = 2000;

const rename =
  (groupId: number, name: string): Step<Promise<boolean>> =>
  async dispatch => {
    const isDone = await dispatch(updateContactGroupName(groupId, name));
    if (isDone) showSuccess('groups.message.groupNameChanged', { title: 'groups.message.done' });
    else showFailure('groups.message.groupNameChangedFalse', { title: 'groups.message.error' });
    // The groups are loaded again after a failure too, and nobody waits for it.
    dispatch(getContactGroups());
    return isDone;
  };

/** Saved by itself, one name after the other, and at the latest when the screen closes. */
export const GroupName = ({ group: { id, name } }: { group: ContactGroupRecord }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState(name);
  const saved = useRef(name);
  const sending = useRef<Promise<unknown>>(Promise.resolve());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const save = useFn((wish: string) => {
    clearTimeout(timer.current);
    // The checks run inside the chain, so they compare with the outcome of the rename before. If
    // "Team A" is still on its way when the screen closes with the same text, the second save
    // finds it stored and sends nothing. Blank names are dropped.
    sending.current = sending.current.then(async () => {
      if (!wish.trim() || wish === saved.current) return;
      if (await dispatch(rename(id, wish))) saved.current = wish;
    });
  });
  const latest = useRef(typed);
  // The cleanup reads the ref, because a captured `typed` would be as old as the effect.
  useEffect(() => () => save(latest.current), [save]);

  const type = (text: string) => {
    setTyped(text);
    latest.current = text;
    clearTimeout(timer.current);
    timer.current = setTimeout(save, PAUSE, text);
  };

  return (
    <TextInput
      accessibilityLabel={t('groups.name')}
      value={typed}
      onChangeText={type}
      autoCapitalize="sentences"
      returnKeyType="done"
      style={styles.name}
    />
  );
};

const styles = StyleSheet.create({
  name: {
    minHeight: 52,
    fontFamily: 'Roboto-Bold',
    fontSize: 22,
    textAlign: 'center',
    color: colors.brown,
    borderBottomWidth: 2,
    borderColor: colors.lightGrey3,
  },
});
