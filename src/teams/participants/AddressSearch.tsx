import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ask } from '../../components/ConfirmationModalNew';
import { Text } from '../../components/Text';
import { SearchBar } from '../../contacts/components/SearchBar';
import { SearchButton } from '../../contacts/components/SearchButton';
import { addressKeyboard } from '../../platform/addressKeyboard';
import { colors } from '../../resources/colors';
import { i18n, type TextKey, useTranslation } from '../../resources/i18n';
import { useBusy, useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { InviteCandidateRecord } from '../records';
import { findPeople } from './findPeople';
import type { Insiders } from './insiders';

/** Fewest characters to search for. */
const SHORTEST_SEARCH = 4;

const wantsToInvite = ({ name: contact, phone }: InviteCandidateRecord) => {
  const type = i18n.t(`manageHunters.noUser.${phone ? 'sms' : 'email'}`);
  return ask({
    label: i18n.t('manageHunters.noUser.title'),
    messages: [{ message: i18n.t('manageHunters.noUser.message', { contact, type }) }],
    confirmText: i18n.t('button.send'),
    cancelText: i18n.t('button.cancel'),
  });
};

type Props = {
  text: string;
  onChangeText: (text: string) => void;
  insiders: Insiders;
  onFound: (people: InviteCandidateRecord[]) => void;
  disabled: boolean;
};

/**
 * A field that narrows the list below it, and finds people who aren't in the list by e-mail address
 * or phone number.
 */
export const AddressSearch = ({ text, onChangeText, insiders, onFound, disabled }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  /** False when nobody waits for an answer any more: in a forest it may come late. */
  const isWanted = useFn(() => isMounted() && !disabled);
  const [error, setError] = useState<TextKey>();
  const [isBusy, whileBusy] = useBusy();
  const isReady = text.length >= SHORTEST_SEARCH && !disabled;

  const type = (next: string) => {
    // The field also reports a text that it was given.
    if (next === text) return;
    setError(undefined);
    onChangeText(next);
  };

  const search = async () => {
    if (!isReady || isBusy) return;
    setError(undefined);
    const finding = await whileBusy(dispatch(findPeople(text, insiders)));
    if (!isWanted()) return;
    if ('error' in finding) return setError(finding.error);
    if ('people' in finding) onFound(finding.people);
    else if (await wantsToInvite(finding.stranger)) onFound([finding.stranger]);
    onChangeText('');
  };

  return (
    <>
      <SearchBar
        value={text}
        placeholder={t('manageHunters.inviteByEmail')}
        readOnly={isBusy || disabled}
        onChangeText={type}
        onSubmitEditing={search}
        returnKeyType="search"
        {...addressKeyboard}
      >
        <SearchButton isReady={isReady} isBusy={isBusy} onPress={search} />
      </SearchBar>
      {error && (
        <Text accessibilityRole="alert" style={styles.error}>
          {t(error)}
        </Text>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  error: {
    marginTop: -4,
    marginBottom: 12,
    paddingHorizontal: 24,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: colors.red,
  },
});
