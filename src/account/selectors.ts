/*
 * Reads the signed-in user from the store for screens and steps.
 */
import type { RootState } from '../store/types';

/**
 * A missing id becomes NaN, which isn't above 0, so it counts as signed out, as does 0.
 */
export const isSignedIn$ = ({ userReducer }: RootState) => Number(userReducer.data.id) > 0;

export const userData$ = (state: RootState) => state.userReducer.data;
