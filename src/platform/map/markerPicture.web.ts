import type { UseMarkerPicture } from './markerPicture.types';

const live = { tracksViewChanges: false };

/** A browser shows the view itself. */
export const useMarkerPicture: UseMarkerPicture = () => live;
