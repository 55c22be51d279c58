const REST = 5000;
const DELAY = 2000;

/**
 * Many messages ask for the same heavy fetch. After a rest it runs at once; asked sooner, it runs
 * once a little later, however often it is asked for until then.
 */
export const createRateLimit = (run: () => void) => {
  let last = 0;
  let waiting: ReturnType<typeof setTimeout> | undefined;

  const cancel = () => {
    clearTimeout(waiting);
    waiting = undefined;
  };

  const runNow = () => {
    cancel();
    last = Date.now();
    run();
  };

  const ask = () => {
    if (Date.now() - last >= REST) runNow();
    else waiting ??= setTimeout(runNow, DELAY);
  };

  return { ask, cancel };
};
