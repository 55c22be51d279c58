/** So that no cache on the way answers in the backend's place. */
export const withTime = (path: string) =>
  path.replace(/\?|$/, mark => `?time=${Date.now()}${mark && '&'}`);
