import { useState } from 'react';
import { useFresh } from '../components/useFresh';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { keepIdentity } from '../store/keepIdentity';
import { getTeamMembers } from './actions';
import type { TeamMemberRecord } from './records';

/**
 * Reads the team's members every so many milliseconds. `members` is undefined before the first
 * answer, and null while no request has worked yet. After a later failure the last members stay.
 */
export const useTeamMembers = (teamId: number, every: number) => {
  const dispatch = useAppDispatch();
  const updater = useAppSelector(state => state.teamReducer.teamMembersUpdater);
  const [members, setMembers] = useState<TeamMemberRecord[] | null>();
  const load = async () => {
    const answer = await dispatch(getTeamMembers(teamId));
    setMembers(old => (answer ? keepIdentity(old, answer) : (old ?? null)));
  };
  useFresh(load, every, updater);
  return { members, load };
};
