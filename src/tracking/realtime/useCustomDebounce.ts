import { useEffect } from 'react';
import { useConstant } from '../../resources/utils';
import { createRateLimit } from './createRateLimit';

/** Runs the function that it was first given, as often as the rate limit lets it. */
export const useCustomDebounce = (run: () => void) => {
  const limit = useConstant(() => createRateLimit(run));
  useEffect(() => limit.cancel, [limit]);
  return limit.ask;
};
