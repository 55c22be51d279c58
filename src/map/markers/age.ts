import { useEffect, useRef, useState } from 'react';
import { useWhileSeen } from '../../components/WhileSeen';
import { dayjs } from '../../resources/dates';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppSelector } from '../../store/hooks';

/**
 * The age of a fix as text, "5 minutes", in the app's language. Empty without a readable time
 * (UTC).
 */
export const ageOf = (fixTime: string | undefined, now: number) => {
  const time = dayjs.utc(fixTime ?? null);
  // The fix may be later than `now`, which is renewed once in a while and comes from the phone's
  // clock.
  return time.isValid() ? time.from(Math.max(now, time.valueOf()), true) : '';
};

/**
 * Whether labels hide the ages of fixes: from a lost connection until it is back or the user opens
 * an info panel.
 */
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

/** The time for which the ages of fixes are told. Undefined while the ages are hidden. */
export const useAgeClock = () => {
  const isSeen = useWhileSeen();
  const [clock, setClock] = useState(() => ({ isSeen, now: Date.now() }));
  if (clock.isSeen !== isSeen) setClock({ isSeen, now: isSeen ? Date.now() : clock.now });
  useInterval(() => setClock({ isSeen, now: Date.now() }), isSeen ? INTERVALS.extraLong : null);
  return useAgesHidden() ? undefined : clock.now;
};
