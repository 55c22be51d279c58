/** What the phone shows around the app. None of it can fail the caller. */
export type Screen = {
  hideLaunchImage: () => void;
  clearBadge: () => void;
  keepAwake: (on: boolean) => void;
  /** The system's navigation bar takes this colour, its buttons the contrast to it. */
  colourNavigationBar: (colour: string) => void;
};
