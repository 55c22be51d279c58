const answers = { granted: 'granted', denied: 'blocked', default: 'denied' } as const;

export const areNotificationsAllowed = () =>
  typeof Notification === 'undefined' ? 'unavailable' : answers[Notification.permission];

let asking: Promise<unknown> | undefined;

/** Browsers let a page ask for this only when somebody presses something in it. */
export const askForNotifications = async () => {
  if (areNotificationsAllowed() !== 'denied') return;
  asking ??= new Promise(resolve => {
    const ask = () => resolve(Notification.requestPermission());
    document.addEventListener('click', ask, { once: true, capture: true });
  });
  await asking;
};

/** Gives false where the page has to show the message itself. */
export const showNotification = (title = '', body = '') => {
  if (areNotificationsAllowed() !== 'granted') return false;
  try {
    // With the same tag it is one for all open pages of the app.
    const shown = new Notification(title, { body, tag: title + body });
    shown.onclick = () => {
      window.focus();
      shown.close();
    };
    return true;
  } catch {
    // Some browsers leave notifications to a service worker, which this app doesn't have.
    return false;
  }
};
