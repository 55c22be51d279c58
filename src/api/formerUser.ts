import type { RootState } from '../store/types';

/** Stands for "signed out": no user has this id. */
const GONE = -1;

let isGone = false;

/**
 * True while the code runs that follows an answer whose asker has signed out meanwhile. Neither the
 * welcome screen nor the next user should hear how his request went.
 */
export const followsFormerUser = () => isGone;

/** Notes who sends a request that begins now. Call the result when the request ends. */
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

/**
 * Gives a function to ask after an answer: is the user who is signed in now still signed in? The
 * answer is for nobody else.
 */
export const watchUser = (getState: () => RootState) => {
  const userId = getState().userReducer.data.id;
  return () => getState().userReducer.data.id === userId;
};
