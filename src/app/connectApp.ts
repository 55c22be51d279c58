import type { Store } from '@reduxjs/toolkit';
import { reLogin } from '../account/reLogin';
import { connectClient } from '../api/client';
import { setNetworkErrorTimes, setNetworkErrorVisible } from '../settings/setters';
import type { AppDispatch, RootState } from '../store/types';

type AppStore = Pick<Store<RootState>, 'getState'> & { dispatch: AppDispatch };

/** Gives the backend client what it needs of the store, which it does not import. */
export const connectApp = ({ getState, dispatch }: AppStore) =>
  connectClient({
    sessionId: () => getState().userReducer.data.JSESSIONID,
    reLogin: () => dispatch(reLogin()).catch(() => false),
    networkErrors: () => {
      const { netWorkErrorTimes, netWorkErrorVisible } = getState().settingsReducer;
      return { times: netWorkErrorTimes, alertVisible: netWorkErrorVisible };
    },
    setNetworkErrorTimes: times => dispatch(setNetworkErrorTimes(times)),
    setNetworkErrorVisible: visible => dispatch(setNetworkErrorVisible(visible)),
  });
