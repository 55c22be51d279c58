import type { OnWheel } from './wheel.types';

/** Touch pads send pinches as turns with the control key, in far smaller steps. */
const speed = ({ ctrlKey }: WheelEvent) => (ctrlKey ? 0.01 : 0.0015);

export const onWheel: OnWheel = (view, listener) => {
  const element = view as HTMLElement;
  const turn = (event: WheelEvent) => {
    // The browser would zoom the whole page.
    event.preventDefault();
    const { left, top, width, height } = element.getBoundingClientRect();
    listener({
      x: event.clientX - left - width / 2,
      y: event.clientY - top - height / 2,
      growth: Math.exp(-event.deltaY * speed(event)),
    });
  };
  element.addEventListener('wheel', turn, { passive: false });
  return () => element.removeEventListener('wheel', turn);
};
