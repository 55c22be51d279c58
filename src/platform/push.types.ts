/** As the backend sends it to a phone: what the user reads, and of which kind it is. */
export type PushMessage = {
  notification?: { title?: string; body?: string };
  data?: { type?: string };
};

/** The file's name without its ending, as Android names it. */
type SoundName = 'aegfun';

/** What Android lets its users set one by one: whether these messages show, and how they sound. */
export type Channel = {
  id: string;
  name: string;
  groupId?: string;
  importance?: 'minimum' | 'default';
  sound?: SoundName;
};

export type Push = {
  /**
   * Hears what the phone has not shown by itself, which it does while the app is not in front. Set at the
   * very start: the phone may have started the app for a message, and ends it when that is dealt with.
   */
  onMessage: (receive: (message: PushMessage) => Promise<void>) => void;
  /** The secret address of this installation. Rejects when there is none for now. */
  token: () => Promise<string>;
  /** Hears of each address that replaces the last one. */
  onToken: (take: (token: string) => void) => void;
  /**
   * From now on nothing that is sent to the address is shown, not even while the app is closed. `token`
   * then gives a new one.
   */
  dropToken: () => Promise<void>;
  /** Makes a group of channels. Only Android has channels. */
  createGroup: (group: Pick<Channel, 'id' | 'name'>) => Promise<void>;
  createChannel: (channel: Channel) => Promise<void>;
  /** A press on what is shown opens the app. Rejects when it is refused. */
  display: (shown: {
    title?: string;
    body?: string;
    channelId: string;
    /** The sound on iPhones; on Android the channel has its own. */
    sound?: SoundName;
  }) => Promise<void>;
};
