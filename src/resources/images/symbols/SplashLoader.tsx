/*
 * Draws seven paws round a circle, from an opacity of 0.22 at the first to full strength at the
 * last.
 */
import Svg, { G, Path } from 'react-native-svg';
import { colors } from '../../colors';
import { disc } from '../shapes';
import type { SymbolProps } from '../symbol';

const paw = `${disc(-5.2, -2.4, 1.9)}${disc(-1.9, -5.2, 2)}${disc(1.9, -5.2, 2)}${disc(5.2, -2.4, 1.9)}M0-1.6c2.3 0 4.8 3.2 4.8 5.2 0 3-2.8 2.4-4.8 2.4s-4.8.6-4.8-2.4c0-2 2.5-5.2 4.8-5.2z`;
/**
 * Each step turns 48 degrees, so the last paw sits at 288 and leaves a gap of 72 before the first.
 * Odd steps lie 5 units further out.
 */
const steps = [0, 1, 2, 3, 4, 5, 6];

/** A trail that walks in a circle; its owner turns it. */
export const SplashLoader = ({
  width = 96,
  height = 96,
  color = colors.white,
  style,
}: SymbolProps) => (
  <Svg width={width} height={height} viewBox="-50 -50 100 100" style={[style]}>
    {steps.map(step => (
      <G
        key={step}
        opacity={0.22 + (step / 6) * 0.78}
        transform={`rotate(${step * 48}) translate(0 ${step % 2 ? -41 : -36}) rotate(90) scale(1.2)`}
      >
        <Path d={paw} fill={color} />
      </G>
    ))}
  </Svg>
);
