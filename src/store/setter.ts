/** An action creator whose one argument is the payload. */
export const setter =
  <Payload>(type: string) =>
  (payload: Payload) => ({ type, payload });
