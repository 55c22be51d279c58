const styles = `
.push-banner { position: fixed; z-index: 10000; top: 10px; left: 50%; transform: translateX(-50%); box-sizing: border-box;
  width: min(400px, 94vw); border: 0; border-radius: 14px; padding: 12px 16px; background: #fff; color: #000; text-align: left;
  font: 15px/1.35 Roboto-Regular, Roboto, sans-serif; box-shadow: 0 6px 24px rgba(0,0,0,.35); cursor: pointer }
.push-banner b { display: block; font: 16px/1.35 Roboto-Medium, Roboto, sans-serif }`;

/** Milliseconds in which somebody looks at the page. */
const SHOWN = 6000;

const addStyles = () => {
  if (document.getElementById('push-banner-styles')) return;
  const sheet = document.createElement('style');
  sheet.id = 'push-banner-styles';
  sheet.textContent = styles;
  document.head.append(sheet);
};

/** For browsers that may not show notifications of their own. A press closes it. */
export const showBanner = (title = '', body = '') => {
  addStyles();
  const banner = document.createElement('button');
  banner.className = 'push-banner';
  banner.setAttribute('aria-live', 'polite');
  const heading = Object.assign(document.createElement('b'), { textContent: title });
  banner.append(heading, body);
  const close = () => banner.remove();
  banner.addEventListener('click', close);
  const wait = () => {
    if (document.visibilityState === 'visible') setTimeout(close, SHOWN);
    else document.addEventListener('visibilitychange', wait, { once: true });
  };
  wait();
  document.querySelector('.push-banner')?.remove();
  document.body.append(banner);
};
