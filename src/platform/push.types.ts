/** As the backend sends it to a phone: what the user reads, and of which kind it is. */
export type PushMessage = {
  notification?: { title?: string; body?: string };
  data?: { type?: string };
};
