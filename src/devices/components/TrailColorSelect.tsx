import { ColorPicker } from '../../components/ColorPicker';
import { TRAIL_COLOR } from '../records';

export const trailColorOptions = [
  TRAIL_COLOR,
  '#eb8f4c',
  '#ebc74c',
  '#6be664',
  '#4cc6eb',
  '#285ae6',
  '#8b07e8',
];

const swatches = trailColorOptions.map(color => ({ color }));

type Props = { value?: string; onPress: (color: string) => void };

/** Lets the user choose the colour of a trail. */
export const TrailColorSelect = ({ value = TRAIL_COLOR, onPress }: Props) => (
  <ColorPicker colors={swatches} color={value} onChange={({ color }) => onPress(color)} />
);
