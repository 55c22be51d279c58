import { configureStore } from '@reduxjs/toolkit';
import { AppState } from 'react-native';
import { storage } from '../platform/storage';
import { createPersistor, restorable } from '../store/persistence';
import { rootReducer } from './rootReducer';
import { storedKinds } from './storedKinds';
import { storedRecords } from './storedRecords';

const GATHER_WRITES_MS = 1000;

export const store = configureStore({
  reducer: restorable(rootReducer),
  // Both checks walk the whole state on every action; trails make that slow.
  middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
});

export const persistor = createPersistor({
  store,
  storage,
  records: storedRecords,
  kinds: storedKinds,
  gather: GATHER_WRITES_MS,
});

/** Writes the state after all listeners that save something themselves when the app is left. */
AppState.addEventListener('change', async state => {
  await null;
  if (state !== 'active') persistor.flush();
});
