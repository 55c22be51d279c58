/*
 * Lets the user pick people, then either invites them to a team or hands the selection to another
 * screen. `useSelection` holds who is selected and who was added by searching; the added people go
 * on to `useCandidates`, so they also appear in the list. The same insiders limit both the search
 * and the list. A selected person whose number is wrong is corrected in a dialog before joining
 * the selection.
 */
import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { InvitationResult, type InvitationResults } from '../../components/InvitationResult';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SelectionPreview } from '../../components/SelectionPreview';
import { useIsRoomy } from '../../components/useIsRoomy';
import { FixWrongNumber } from '../../contacts/components/FixWrongNumber';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate, useParams } from '../../resources/navigation';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { sendTeamInvites, tellUndelivered } from '../invitations';
import { AddressSearch } from '../participants/AddressSearch';
import { CandidateList } from '../participants/CandidateList';
import { keyOf, pictureOf } from '../participants/invitees';
import { useCandidates, useInsiders } from '../participants/useCandidates';
import { useSelection } from '../participants/useSelection';
import { userTeams$ } from '../selectors';

const ParticipantsScreen = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  // `invitesParam` is the selection to start from. Its default is a new array on each render,
  // which does no harm because `useSelection` uses it only as initial state.
  const { linkScreen, teamId, teamUsers, invitesParam = [] } = useParams<'ParticipantsScreen'>();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  // Undefined when there is no `teamId` or the store doesn't hold the team; `send` then passes an
  // empty name.
  const team = useAppSelector(userTeams$).find(({ id }) => id === teamId);
  const people = useSelection(invitesParam);
  const { selection } = people;
  const insiders = useInsiders(teamUsers);
  const { sections, isLoading } = useCandidates(insiders, people.added, teamId);
  const [text, setText] = useState('');
  // The list searches by this deferred value, so the text field can follow the typing while a long
  // list is still being rendered.
  const search = useDeferredValue(text);
  const isRoomy = useIsRoomy();
  const [isSending, whileSending] = useBusy();
  // Set once the invitations were sent. From then on the search is disabled and the results are
  // shown, and closing them leaves the screen.
  const [results, setResults] = useState<InvitationResults>();

  const send = async (id: number) => {
    const sending = dispatch(sendTeamInvites(selection, { id, name: team?.name ?? '' }));
    const outcome = await whileSending(sending);
    // The user may have left while the invitations were under way. The results can't be shown here
    // then, so the outcome goes to `tellUndelivered` instead of into state.
    if (!isMounted()) return tellUndelivered(outcome);
    setResults(outcome);
  };
  const finish = () => {
    // Only when opened from 'Team' does the screen send anything itself. Any other screen gets the
    // selection as `invitesParam`, the same name under which this one takes its start.
    if (linkScreen === 'Team') send(teamId);
    else navigate(linkScreen, { invitesParam: selection });
  };

  // The preview gives way to the search while there is text, unless the screen is roomy. Removing
  // people does nothing during sending, and the button is disabled without a selection, so
  // `finish` isn't pressed for nobody.
  return (
    <ScreenFrame bgFill title={t('manageHunters.title')}>
      <AddressSearch
        text={text}
        onChangeText={setText}
        insiders={insiders}
        disabled={isSending || Boolean(results)}
        onFound={people.add}
      />
      {(!text || isRoomy) && (
        <SelectionPreview
          data={selection.map(person => ({ id: keyOf(person), name: person.name, person }))}
          pictureOf={({ person }) => pictureOf(person)}
          onRemove={({ person }) => isSending || people.remove(person)}
        />
      )}
      {isLoading ? (
        <ActivityIndicator size="large" color={colors.yelow} style={{ flex: 1 }} />
      ) : (
        <CandidateList
          sections={sections}
          search={search}
          selection={selection}
          disabled={isSending}
          onSelect={people.select}
        />
      )}
      <View style={styles.button}>
        <BigButton loading={isSending} disabled={selection.length === 0} onPress={finish}>
          {t(teamId ? 'button.send' : 'button.select')}
        </BigButton>
      </View>
      {people.wrong && (
        <FixWrongNumber
          isVisible
          contact={people.wrong}
          onClosePress={people.leaveWrong}
          onUpdated={people.correct}
        />
      )}
      {results && <InvitationResult isVisible invitationResults={results} onClosePress={goBack} />}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  button: { ...column, padding: 16 },
});

export default ParticipantsScreen;
