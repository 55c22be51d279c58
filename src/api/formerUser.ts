import type { RootState } from '../store/types';

/** No user has this id. */
const GONE = -1;

let isGone = false;

/**
 * True in all that follows from an answer whose asker has signed out meanwhile. Neither the welcome
 * screen nor the next user should hear how it went.
 */
export const followsFormerUser = () => isGone;

/** For a request that begins now. The result is to be called with its end. */
export const rememberAsker = (getState: () => RootState) => {
  const userId = () => getState().userReducer.data.id;
  const asker = isGone ? GONE : userId();
  return () => {
    if (asker === undefined || asker === userId()) return;
    isGone = true;
    // Whoever has waited for the answer goes on before any timer.
    setTimeout(() => {
      isGone = false;
    });
  };
};

/** To be asked after an answer: is whoever is signed in now still so? It is for nobody else. */
export const watchUser = (getState: () => RootState) => {
  const userId = getState().userReducer.data.id;
  return () => getState().userReducer.data.id === userId;
};
