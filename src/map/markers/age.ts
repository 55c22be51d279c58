import { useEffect, useRef, useState } from 'react';
import { useWhileSeen } from '../../components/WhileSeen';
import { dayjs } from '../../resources/dates';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppSelector } from '../../store/hooks';

/** "5 minutes", in the app's language; nothing for a fix without a readable time (UTC). */
export const ageOf = (fixTime: string | undefined, now: number) => {
  const time = dayjs.utc(fixTime ?? null);
  // `now` is only renewed now and then, and a phone's clock may be slow: the fix may be later.
  return time.isValid() ? time.from(Math.max(now, time.valueOf()), true) : '';
};

/** Hides the ages when the connection is lost, until it is back or the user opens an info panel. */
const useAgesHidden = () => {
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  const isPanelOpen = useAppSelector(state => state.hunterInfoReducer.hunterInfoVisible);
  const [isHidden, setIsHidden] = useState(false);
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (wasConnected.current && isConnected === false) setIsHidden(true);
    else if (isConnected || isPanelOpen) setIsHidden(false);
    wasConnected.current = isConnected;
  }, [isConnected, isPanelOpen]);
  return isHidden;
};

/** The moment from which the ages of fixes count; nothing while none should show. */
export const useAgeClock = () => {
  const isSeen = useWhileSeen();
  const [clock, setClock] = useState(() => ({ isSeen, now: Date.now() }));
  if (clock.isSeen !== isSeen) setClock({ isSeen, now: isSeen ? Date.now() : clock.now });
  useInterval(() => setClock({ isSeen, now: Date.now() }), isSeen ? INTERVALS.extraLong : null);
  return useAgesHidden() ? undefined : clock.now;
};
