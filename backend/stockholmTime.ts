/** A time as a clock in Stockholm shows it, which is how the backend writes most times. */
export const stockholmTime = (time = Date.now()) =>
  new Date(time).toLocaleString('sv-SE', { timeZone: 'Europe/Stockholm' });
