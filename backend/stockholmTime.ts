/** As a clock in Stockholm shows it, which is how the backend words most of its times. */
export const stockholmTime = (time = Date.now()) =>
  new Date(time).toLocaleString('sv-SE', { timeZone: 'Europe/Stockholm' });
