import { useState } from 'react';
import { useWayOut } from '../components/useWayOut';
import { useLastKnown } from '../resources/utils/hooks';
import { useAppSelector } from '../store/hooks';
import type { HuntInviteeRecord, HuntMemberRecord } from './records';
import { rawHunts$ } from './selectors';

/**
 * The hunt that a screen shows. The screen closes when the hunt is no longer listed, or by `close`.
 */
export const useListedHunt = (huntId?: number) => {
  const listed = useAppSelector(state => rawHunts$(state).find(({ id }) => id === huntId));
  const [closedId, setClosedId] = useState<number>();
  useWayOut(huntId !== undefined && (closedId === huntId || !listed));
  // The last known record, for the screen still shows the hunt while it closes. Not when the screen
  // has gone on to another hunt.
  const known = useLastKnown(listed);
  return { hunt: known?.id === huntId ? known : undefined, close: () => setClosedId(huntId) };
};

type People = {
  members: HuntMemberRecord[];
  pending: HuntInviteeRecord[];
  declined: HuntInviteeRecord[];
};

const nobody: People = { members: [], pending: [], declined: [] };

/** The people of this hunt; nobody while the store holds those of another one. */
export const useHuntPeople = (huntId?: number): People => {
  const { activeHunt, team, pendingUsers, declinedUsers } = useAppSelector(
    state => state.huntReducer,
  );
  if (!huntId || activeHunt !== huntId) return nobody;
  return { members: team, pending: pendingUsers, declined: declinedUsers };
};
