/**
 * Shows a message as a card at the top of the page, one at a time. Title and body are inserted as
 * text, so markup in them is not interpreted.
 */
const font = 'font: 15px/1.35 Roboto-Regular, Roboto, sans-serif';
const titleFont = 'display: block; font: 16px/1.35 Roboto-Medium, Roboto, sans-serif';
const card = `${font}; position: fixed; z-index: 10000; top: 10px; left: 50%; transform: translateX(-50%);
  box-sizing: border-box; width: min(400px, 94vw); border: 0; border-radius: 14px; padding: 12px 16px; text-align: left;
  background: #fff; color: #000; box-shadow: 0 6px 24px rgba(0,0,0,.35); cursor: pointer`;

/** Milliseconds in which somebody looks at the page. */
const SHOWN_MS = 6000;

let last: HTMLElement | undefined;

/** For browsers that may not show notifications of their own. A press closes it. */
export const showBanner = (title = '', body = '') => {
  const banner = document.createElement('button');
  const heading = Object.assign(document.createElement('b'), { textContent: title });
  banner.style.cssText = card;
  heading.style.cssText = titleFont;
  banner.append(heading, body);
  const close = () => banner.remove();
  banner.addEventListener('click', close);
  // The time runs only from when the page is visible. On a hidden page this waits for the next
  // change of visibility and checks again.
  const wait = () => {
    if (document.visibilityState === 'visible') setTimeout(close, SHOWN_MS);
    else document.addEventListener('visibilitychange', wait, { once: true });
  };
  wait();
  // Does nothing if that banner has already closed.
  last?.remove();
  last = banner;
  document.body.append(banner);
};
