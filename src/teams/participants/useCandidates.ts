/*
 * Gathers the sources of the list of people to invite and passes them to `candidateSections`.
 * Members of the other teams are kept in local state, while contacts and the address book come
 * from the store after actions have asked for them. `useInsiders` builds the people to leave out,
 * which the caller hands to `useCandidates`. The sections stay empty while members are loading,
 * but no longer than the longest wait.
 */
import { useEffect, useMemo, useState } from 'react';
import { userData$ } from '../../account/selectors';
import { useFresh } from '../../components/useFresh';
import { useIsSeen } from '../../components/WhileSeen';
import { getContactsList } from '../../contacts/actions';
import { checkPhoneContactsForTeam } from '../../contacts/phoneBook';
import {
  APP_CONTACTS,
  phoneAppContactsForTeam$,
  phoneContactsForTeam$,
} from '../../contacts/selectors';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { keepIdentity } from '../../store/keepIdentity';
import { getTeamMembers, getTeams } from '../actions';
import type { InviteCandidateRecord, TeamMemberRecord } from '../records';
import { userTeams$ } from '../selectors';
import { candidateSections } from './candidates';
import { type Insiders, insidersOf, type TeamUsers } from './insiders';

/**
 * How long the list waits for the members of all teams, so that no row moves under a finger later.
 */
const LONGEST_WAIT_MS = 3000;

/**
 * The user's other teams with their members. The list does without the members of a team that can't
 * be read.
 */
const useOtherTeams = (teamId?: number) => {
  const dispatch = useAppDispatch();
  const all = useAppSelector(userTeams$);
  // The team that people are invited to is left out; without a `teamId` all teams stay.
  const teams = useMemo(() => all.filter(({ id }) => id !== teamId), [all, teamId]);
  /** The members of each team; null when they could not be read. */
  const [members, setMembers] = useState<Record<number, TeamMemberRecord[] | null>>({});
  const [isWaiting, setWaiting] = useState(true);

  const load = (wanted: typeof teams) => {
    for (const { id } of wanted)
      dispatch(getTeamMembers(id)).then(found => {
        // A failed reading keeps the members that were read before, and only a team that was never
        // read becomes null. The updater form matters because replies come in any order, and each
        // must add to the latest state.
        setMembers(now => keepIdentity(now, { ...now, [id]: found || (now[id] ?? null) }));
      });
  };
  useFresh(() => dispatch(getTeams()));
  // The joined ids, such as '1,2', change with the teams themselves, not with a new array of the
  // same teams.
  useFresh(() => load(teams), undefined, teams.map(({ id }) => id).join());
  const isSeen = useIsSeen();
  // Only null counts as unread. A team that is still undefined has its first request under way and
  // isn't asked for again here.
  const unread = teams.filter(({ id }) => members[id] === null);
  useInterval(() => load(unread), isSeen && unread.length > 0 ? INTERVALS.long : null);

  useEffect(() => {
    // The third argument is what the timer passes to `setWaiting`. Nothing sets it back to true,
    // so teams that arrive after the wait don't hide the list again.
    const timer = setTimeout(setWaiting, LONGEST_WAIT_MS, false);
    return () => clearTimeout(timer);
  }, []);

  // Null counts as an answer, so a team that can't be read doesn't hold up the list. Without other
  // teams there is nothing to wait for.
  return {
    teams,
    members,
    isLoading: isWaiting && teams.some(({ id }) => members[id] === undefined),
  };
};

const usePhoneBook = (teamId?: number) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(checkPhoneContactsForTeam(teamId));
  }, [dispatch, teamId]);
  const withUsers = useAppSelector(phoneAppContactsForTeam$);
  const withOthers = useAppSelector(phoneContactsForTeam$);
  // The section titled `APP_CONTACTS` is taken from the one selector and skipped in the other, so
  // its entries never land among those without an account.
  return useMemo(
    () => ({
      phoneUsers: withUsers.find(({ title }) => title === APP_CONTACTS)?.data ?? [],
      phoneOthers: withOthers.flatMap(({ title, data }) => (title === APP_CONTACTS ? [] : data)),
    }),
    [withUsers, withOthers],
  );
};

/**
 * One shared array keeps the defaults identical between renders; a new `[]` each time would make
 * `useInsiders` build its sets again.
 */
const nobody: TeamMemberRecord[] = [];

/** The people who need no invitation, the user himself among them. */
export const useInsiders = (users?: Partial<TeamUsers>) => {
  const { members = nobody, pending = nobody } = users ?? {};
  const { id, name, email, phone } = useAppSelector(userData$);
  return useMemo(() => {
    // The user has no `user_id` here, so `insidersOf` takes his `id` as the account. Values that
    // are missing become 0 or an empty string, which it skips, so they match nobody.
    const me = { id: id ?? 0, name: name ?? '', email: email ?? '', phone: phone ?? '' };
    return insidersOf({ members: [...members, me], pending });
  }, [members, pending, id, name, email, phone]);
};

export const useCandidates = (
  insiders: Insiders,
  added: InviteCandidateRecord[],
  teamId?: number,
) => {
  const { teams, members, isLoading } = useOtherTeams(teamId);
  const dispatch = useAppDispatch();
  const contacts = useAppSelector(state => state.contactsReducer.contactsList);
  useFresh(() => dispatch(getContactsList()), INTERVALS.long);
  const { phoneUsers, phoneOthers } = usePhoneBook(teamId);
  const sections = useMemo(() => {
    if (isLoading) return [];
    const sources = { teams, members, added, contacts, phoneUsers, phoneOthers, insiders };
    return candidateSections(sources);
  }, [isLoading, teams, members, added, contacts, phoneUsers, phoneOthers, insiders]);
  return { sections, isLoading };
};
