import type { RootState } from '../store/types';

/** Whether an outline is being drawn: each tap on the map then sets a corner. */
export const isDrawing = ({ userReducer }: RootState) => userReducer.editingGeoFenceStatus;

export const isPlacingTag = ({ tagReducer }: RootState) => tagReducer.isCreating;

/** Whether the map shows a past route, and nobody's present position. */
export const isInThePast = ({ hunterInfoReducer }: RootState) =>
  hunterInfoReducer.historyPanelStatus;

/**
 * Whether no outline is drawn, no tag placed and no past route shown. Otherwise the map must not
 * move by itself, and no prompt may cover it.
 */
export const isFree = (state: RootState) =>
  !isDrawing(state) && !isPlacingTag(state) && !isInThePast(state);
