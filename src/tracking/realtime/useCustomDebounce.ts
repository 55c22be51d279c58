import { useEffect, useState } from 'react';
import { createRateLimit } from './createRateLimit';

/** Runs the function that it was first given, as often as the rate limit lets it. */
export const useCustomDebounce = (run: () => void) => {
  const [limit] = useState(() => createRateLimit(run));
  useEffect(() => limit.cancel, [limit]);
  return limit.ask;
};
