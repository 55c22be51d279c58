import type { RootState } from '../store/types';

export const userData$ = (state: RootState) => state.userReducer.data;
