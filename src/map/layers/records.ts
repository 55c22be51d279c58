export type TrailsProps = {
  /** A new one makes Apple's maps draw the lines anew, above tiles that came later. */
  zoomKey?: number;
};
