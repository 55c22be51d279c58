export type BackKey = {
  /**
   * Adds a handler for the back key. The handler added last is asked first; when it gives true, no
   * other is asked.
   */
  onBackKey: (handler: () => boolean) => () => void;
  exitApp: () => void;
};
