import { useState } from 'react';
import { useFresh } from '../components/useFresh';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { keepIdentity } from '../store/keepIdentity';
import { getTeamMembers } from './actions';
import type { TeamMemberRecord } from './records';

/**
 * Nothing before the first answer, null while none was of use. A refused one leaves those of the last one
 * standing.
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
