export type BackKey = {
  /** The handler added last is asked first; true means that it took the press. */
  onBackKey: (handler: () => boolean) => () => void;
  exitApp: () => void;
};
