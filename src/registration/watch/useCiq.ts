import { useEffect, useState } from 'react';
import { CIQ_APP_ID } from '../../api/config';
import { note } from '../../api/note';
import { buildSetting } from '../../platform/buildSetting';
import { storage } from '../../platform/storage';
import { type Watch, watchCompanion } from '../../platform/watchCompanion';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { onMessageRecieved } from './assets';

const CHOSEN = 'prefered-ciq-device';
const CONNECTED = 'connected-ciq-devices';

const read = <Value>(key: string) =>
  storage.read(key).catch(() => undefined) as Promise<Value | undefined>;

const keep = (key: string, value: unknown) => storage.write(key, value).catch(() => undefined);

/** The list of the first time stays: the watch is only paired once. */
const readWatches = async () => {
  const known = await read<Watch[]>(CONNECTED);
  if (known) return known;
  const watches = await watchCompanion.connectedDevices();
  await keep(CONNECTED, watches);
  return watches;
};

const attempt = (work: () => Promise<void>) =>
  work().catch(failure => note('No watch answers', failure));

/** Links the app to the dogs on a watch, for as long as the calling screen is open. */
export const useCiq = () => {
  const dispatch = useAppDispatch();
  const [watches, setWatches] = useState<Watch[]>([]);
  const [currentDevice, setCurrentDevice] = useState<Watch>();
  const [isGCMAppInstalled, setGCMAppInstalled] = useState(false);
  const [isCIQAppInstalled, setCIQAppInstalled] = useState(false);
  const [isReceving, setReceving] = useState(false);
  const callSetDevice = useFn((watch: Watch) =>
    attempt(async () => {
      await watchCompanion.setDevice(watch);
      await keep(CHOSEN, watch);
      setCurrentDevice(watch);
    }),
  );

  const connect = useFn(async () => {
    await watchCompanion.init(CIQ_APP_ID, buildSetting('WATCH_URL_SCHEME'));
    setWatches(await readWatches());
    setGCMAppInstalled(true);
    const chosen = await read<Watch>(CHOSEN);
    if (chosen) await callSetDevice(chosen);
  });

  const findApp = useFn(async () => {
    if (!CIQ_APP_ID) throw new Error('This build does not name the app for watches');
    const info = await watchCompanion.appInfo(CIQ_APP_ID);
    const isInstalled = info.status === 'INSTALLED';
    setCIQAppInstalled(isInstalled);
    if (isInstalled) await watchCompanion.registerForMessages(CIQ_APP_ID);
  });

  useEffect(() => {
    attempt(connect);
    const stopStatus = watchCompanion.onStatus(({ status }) => {
      if (status === 'CONNECTED') attempt(findApp);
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
    currentDevice,
    callSetDevice,
    isGCMAppInstalled,
    isCIQAppInstalled,
    isReceving,
  };
};
