/*
 * Connects to the watch companion when the calling screen opens, and returns the state of that
 * link with the calls behind it. First the companion is initialised and the stored watch set
 * again, then the list of watches is read. A status of CONNECTED leads to the search for the app
 * on the watch and, if it is there, to the registration for messages, which go on to the store.
 * Failures end up in one error text, where a later one replaces the former.
 */
import { useEffect, useState } from 'react';
import { describeFailure } from '../../api/backendCall';
import { CIQ_APP_ID } from '../../api/config';
import { note } from '../../api/note';
import { buildSetting } from '../../platform/buildSetting';
import { platformName } from '../../platform/platformName';
import { storage } from '../../platform/storage';
import { type Watch, watchCompanion } from '../../platform/watchCompanion';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { onMessageRecieved } from './assets';

const CHOSEN = 'prefered-ciq-device';
const CONNECTED = 'connected-ciq-devices';

const read = <Value>(key: string) =>
  storage.read(key).catch(() => undefined) as Promise<Value | undefined>;

/**
 * A failed write is ignored: the value then holds for now, but is not found at the next start.
 */
const keep = (key: string, value: unknown) => storage.write(key, value).catch(() => undefined);

/** The list of the first time stays: the watch is only paired once. */
const readWatches = async () => {
  const known = await read<Watch[]>(CONNECTED);
  if (known) return known;
  const watches = await watchCompanion.connectedDevices();
  await keep(CONNECTED, watches);
  return watches;
};

const appId = () => {
  if (!CIQ_APP_ID) throw new Error('CIQ_APP_ID is missing: this build names no app for watches');
  return CIQ_APP_ID;
};

/** Links the app to the dogs on a watch, for as long as the calling screen is open. */
export const useCiq = () => {
  const dispatch = useAppDispatch();
  const [watches, setWatches] = useState<Watch[]>([]);
  const [currentDevice, setCurrentDevice] = useState<Watch | null>(null);
  const [isGCMAppInstalled, setGCMAppInstalled] = useState(false);
  const [isCIQAppInstalled, setCIQAppInstalled] = useState(false);
  const [isReceving, setReceving] = useState(false);
  /** `null` as long as nothing has failed. */
  const [error, setError] = useState<string | null>(null);

  // Stores the text of the failure and throws it again, so that steps that build on the result do
  // not run. The quiet variant below resolves even then, so its callers can't tell failure from
  // success except by the error.
  const attempt = async <Value>(work: () => Promise<Value>) => {
    try {
      return await work();
    } catch (failure) {
      note('No watch answers', failure);
      setError(describeFailure(failure));
      throw failure;
    }
  };
  const attemptQuietly = (work: () => Promise<void>) => attempt(work).catch(() => undefined);

  const callSetDevice = useFn((watch: Watch) =>
    attemptQuietly(async () => {
      // Comes first, so that a watch the companion refuses is neither stored nor shown as the
      // current one.
      await watchCompanion.setDevice(watch);
      await keep(CHOSEN, watch);
      setCurrentDevice(watch);
    }),
  );

  const callInit = useFn(() =>
    attemptQuietly(async () => {
      // Called only for its exception: on iOS a build without an app id stops here, before the
      // companion is initialised.
      if (platformName() === 'ios') appId();
      const chosen = await read<Watch>(CHOSEN);
      await watchCompanion.init(CIQ_APP_ID, buildSetting('WATCH_URL_SCHEME'));
      // Has to follow the initialisation. It never rejects, so a stored watch that can't be set
      // does not keep the flag below from being set.
      if (chosen) await callSetDevice(chosen);
      if (platformName() === 'android') setGCMAppInstalled(true);
    }),
  );

  const callGetConnectedDevices = useFn(() =>
    attempt(async () => {
      const connected = await readWatches();
      if (platformName() === 'ios') setGCMAppInstalled(true);
      return connected;
    }),
  );

  const callGetApplicationInfo = useFn(() =>
    attempt(async () => {
      const info = await watchCompanion.appInfo(appId());
      setCIQAppInstalled(info.status === 'INSTALLED');
      return info;
    }),
  );

  const callRegisterForAppMessages = useFn(() =>
    attemptQuietly(async () => watchCompanion.registerForMessages(appId())),
  );

  const connect = useFn(async () => {
    // Resolves even after a failure, so the list is asked for in any case.
    await callInit();
    setWatches(await callGetConnectedDevices());
  });

  const findApp = useFn(async () => {
    // Repeated CONNECTED events do not register again. Any other status clears the flag, so the
    // next connection searches anew.
    if (isCIQAppInstalled) return;
    const info = await callGetApplicationInfo();
    if (info.status === 'INSTALLED') await callRegisterForAppMessages();
    else setError(JSON.stringify(info));
  });

  useEffect(() => {
    // The error is already in the state by then; the catch only prevents an unhandled rejection.
    // Since the stored watch is awaited before the initialisation, both listeners below are in
    // place by that time.
    connect().catch(() => undefined);
    const stopStatus = watchCompanion.onStatus(({ status }) => {
      if (status === 'CONNECTED') findApp().catch(() => undefined);
      else setCIQAppInstalled(false);
    });
    const stopMessages = watchCompanion.onMessage(({ message }) => {
      setReceving(true);
      dispatch(onMessageRecieved(message));
    });
    return () => {
      stopStatus();
      stopMessages();
    };
  }, [connect, findApp, dispatch]);

  return {
    watches,
    callInit,
    callSetDevice,
    callGetConnectedDevices,
    callGetApplicationInfo,
    callRegisterForAppMessages,
    isGCMAppInstalled,
    isCIQAppInstalled,
    isReceving,
    currentDevice,
    error,
  };
};
