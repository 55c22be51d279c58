/*
 * Makes a slider from the browser's range input, restyled by one shared sheet. Colour, thickness
 * and filled share reach the sheet as CSS variables on each input, so the rules are the same for
 * every slider. The thumb follows the finger through local state until the owner sends a new
 * `value`.
 */
import { type CSSProperties, useState } from 'react';
import type { SliderView } from './Slider.types';

const track = `height: var(--thickness); border-radius: 3px; background:
  linear-gradient(to right, var(--color) var(--share), #c4c4c4 var(--share))`;
/**
 * `look` uses the 24px again to centre the thumb on the line: a thickness of 6 gives a top margin
 * of -9px.
 */
const thumb = `appearance: none; box-sizing: border-box; width: 24px; height: 24px; border: 0;
  border-radius: 50%; background: var(--color); box-shadow: 0 1px 4px rgba(0,0,0,.4)`;

/** What a browser draws by itself is too small for a glove. */
const look = `
.slider { appearance: none; background: none; width: 100%; height: 44px; margin: 0;
  cursor: pointer; touch-action: none }
.slider::-webkit-slider-runnable-track { ${track} }
.slider::-webkit-slider-thumb { ${thumb}; margin-top: calc((var(--thickness) - 24px) / 2) }
.slider::-moz-range-track { ${track} }
.slider::-moz-range-thumb { ${thumb} }
`;

export const Slider: SliderView = props => {
  const { value, from, to, step = 1, onStart, onChange, label, valueText } = props;
  const { color, thickness = 6 } = props;
  const [shown, setShown] = useState({ value, at: value });
  // `shown.value` remembers which `value` the thumb's place belongs to. When the owner sends
  // another, the place is reset during drawing, and React draws again before the old place is
  // seen.
  if (shown.value !== value) setShown({ value, at: value });
  // From 2 to 10 with the thumb at 4, the share is 0.25. An empty range is divided by 1 instead of
  // 0.
  const share = (shown.at - from) / (to - from || 1);
  return (
    <>
      <style href="slider" precedence="default">
        {look}
      </style>
      <input
        type="range"
        className="slider"
        value={shown.at}
        min={from}
        max={to}
        step={step}
        disabled={to <= from}
        onPointerDown={onStart}
        onKeyDown={onStart}
        onChange={event => {
          const at = event.target.valueAsNumber;
          setShown({ value, at });
          onChange(at);
        }}
        aria-label={label}
        aria-valuetext={valueText}
        style={
          {
            '--color': color,
            '--share': `${100 * share}%`,
            '--thickness': `${thickness}px`,
          } as CSSProperties
        }
      />
    </>
  );
};
