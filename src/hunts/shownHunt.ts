import { useState } from 'react';
import { useFresh } from '../components/useFresh';
import { useWayOut } from '../components/useWayOut';
import { INTERVALS } from '../resources/intervals';
import { useLastKnown } from '../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { getHunts } from './actions';
import type { HuntInviteeRecord, HuntMemberRecord } from './records';
import { rawHunts$ } from './selectors';

/**
 * The hunt that a screen shows. The screen closes when the hunt is no longer listed, or by `close`.
 * After a crash or a refused start no hunts are known: then they are read first.
 */
export const useListedHunt = (huntId?: number) => {
  const dispatch = useAppDispatch();
  const listed = useAppSelector(state => rawHunts$(state).find(({ id }) => id === huntId));
  const hasNone = useAppSelector(state => rawHunts$(state).length === 0);
  const [isRead, setRead] = useState(!hasNone);
  const isAwaited = huntId !== undefined && hasNone && !isRead;
  const read = async () => {
    if (isAwaited && (await dispatch(getHunts()))) setRead(true);
  };
  useFresh(read, isAwaited ? INTERVALS.long : undefined);
  const isUnlisted = huntId !== undefined && !listed && !isAwaited;
  const [closedId, setClosedId] = useState<number>();
  useWayOut(isUnlisted || (huntId !== undefined && closedId === huntId));
  // The last known record, for the screen still shows the hunt while it closes. Not when the screen
  // has gone on to another hunt.
  const known = useLastKnown(listed);
  const hunt = known?.id === huntId ? known : undefined;
  return { hunt, isGone: isUnlisted && !hunt, close: () => setClosedId(huntId) };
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
