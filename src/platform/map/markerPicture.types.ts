/**
 * Phones show a marker as a picture of its view, which is taken again only while it is told to
 * follow. `look` names all that changes the view; an animated view is followed all the time, any other
 * for `settling` milliseconds after a change.
 */
export type UseMarkerPicture = (
  look: string,
  isAnimated?: boolean,
  settling?: number,
) => {
  /** To be handed to the marker. */
  tracksViewChanges: boolean;
  /** To be called by the marker's view when its images have loaded. */
  onLoad?: () => void;
};
