import type { RootState } from '../store/types';

/** An outline is being drawn: each tap on the map sets a corner. */
export const isDrawing = ({ userReducer }: RootState) => userReducer.editingGeoFenceStatus;

export const isPlacingTag = ({ tagReducer }: RootState) => tagReducer.isCreating;

/** The map shows a past route, and nobody's present position. */
export const isInThePast = ({ hunterInfoReducer }: RootState) =>
  hunterInfoReducer.historyPanelStatus;

/**
 * The map is not in use for one of the three above. Otherwise it must not move by itself, and no
 * prompt may cover it.
 */
export const isFree = (state: RootState) =>
  !isDrawing(state) && !isPlacingTag(state) && !isInThePast(state);
