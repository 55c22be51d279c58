const FIRST_WAIT_MS = 3000;
const LONGEST_WAIT_MS = 60000;
const RETRIES = 10;
const RECONNECT_WAIT_MS = 500;

type Options = {
  onMessage: (text: unknown) => void;
  onConnected: (connected: boolean) => void;
  /** Called after the last retry has failed. */
  onGivenUp: () => void;
};

/** One socket that comes back by itself, ever more slowly, until it gives up. */
export const createSocket = ({ onMessage, onConnected, onGivenUp }: Options) => {
  let address = '';
  let socket: WebSocket | undefined;
  let retries = 0;
  /** The next attempt, if one is due; while the socket is open, the moment from which it counts as good. */
  let timer: ReturnType<typeof setTimeout> | undefined;

  const retry = () => {
    clearTimeout(timer);
    onConnected(false);
    if (retries >= RETRIES) {
      onGivenUp();
      return;
    }
    timer = setTimeout(open, Math.min(FIRST_WAIT_MS * 2 ** retries, LONGEST_WAIT_MS));
    retries += 1;
  };

  const open = () => {
    clearTimeout(timer);
    if (socket && socket.readyState <= WebSocket.OPEN) return;
    try {
      socket = new WebSocket(address);
    } catch {
      // The phone has refused the address outright.
      retry();
      return;
    }
    socket.onopen = () => {
      // A server may take each socket and close it at once, so the pauses begin anew only later.
      timer = setTimeout(() => {
        retries = 0;
      }, FIRST_WAIT_MS);
      onConnected(true);
    };
    socket.onmessage = ({ data }) => onMessage(data);
    // A failure is always followed by a close.
    socket.onclose = retry;
  };

  const connect = (to: string) => {
    address = to;
    open();
  };

  /** The handlers go first, so that the app's own close is no reason to try again. */
  const close = () => {
    clearTimeout(timer);
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onclose = null;
    socket.close();
    socket = undefined;
    onConnected(false);
  };

  const reconnect = () => {
    close();
    retries = 0;
    timer = setTimeout(open, RECONNECT_WAIT_MS);
  };

  /** For the return of the network: tries at once in place of the next attempt, also after the last one. */
  const hurry = () => {
    if (!socket || socket.readyState <= WebSocket.OPEN) return;
    retries = 0;
    open();
  };

  return { connect, close, reconnect, hurry };
};
