import { reLogin } from '../account/actions';
import { connectClient } from '../api/client';
import { setNetworkErrorTimes, setNetworkErrorVisible } from '../settings/setters';
import { store } from './store';

const settings = () => store.getState().settingsReducer;

/** Gives the backend client what it needs of the store, which it does not import. */
export const connectApp = () =>
  connectClient({
    reLoggedIn: () => store.getState().userReducer.reLoggedIn,
    reLogin: () => store.dispatch(reLogin()).catch(() => undefined),
    networkErrors: () => ({
      times: settings().netWorkErrorTimes,
      alertVisible: settings().netWorkErrorVisible,
    }),
    setNetworkErrorTimes: times => store.dispatch(setNetworkErrorTimes(times)),
    setNetworkErrorVisible: visible => store.dispatch(setNetworkErrorVisible(visible)),
  });
