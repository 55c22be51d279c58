import type { RootState } from '../store/types';

/** He sets the corners of an outline. */
export const isDrawing = ({ userReducer }: RootState) => userReducer.editingGeoFenceStatus;

export const isPlacingTag = ({ tagReducer }: RootState) => tagReducer.isCreating;

/** He looks at a past route, which takes the place of whatever moves now. */
export const isInThePast = ({ hunterInfoReducer }: RootState) =>
  hunterInfoReducer.historyPanelStatus;

/** Whoever makes something or looks back has the map where he wants it, and no question over it. */
export const isFree = (state: RootState) =>
  !isDrawing(state) && !isPlacingTag(state) && !isInThePast(state);
