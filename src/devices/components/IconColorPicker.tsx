import { ColorPicker } from '../../components/ColorPicker';
import { colors } from '../../resources/colors';

const variant = (suffix: string, color: string, borderColor = color) => ({
  suffix,
  color,
  borderColor,
});

/** The colours in which there is each dog's avatar. */
export const DeviceIconColors = [
  variant('', colors.white, colors.black),
  variant('-blue', colors.blue),
  variant('-yellow', colors.golden),
  variant('-turquoise', colors.turquoise),
  variant('-green', colors.lightGreen),
  variant('-red', colors.lightRed),
];

/** "husky" and "-red" of "husky-red". */
export const splitIcon = (icon: string) => {
  const [motif, color, ...rest] = icon.split('-');
  return { motif, suffix: color && rest.length === 0 ? `-${color}` : '' };
};

type Props = { icon: string; onChange: (looks: { icon: string; color: string }) => void };

/** Gives a dog's avatar another colour. */
export const IconColorPicker = ({ icon, onChange }: Props) => {
  const { motif, suffix: chosen } = splitIcon(icon);
  return (
    <ColorPicker
      colors={DeviceIconColors}
      color={DeviceIconColors.find(({ suffix }) => suffix === chosen)?.color}
      onChange={({ suffix, color }) => onChange({ icon: motif + suffix, color })}
    />
  );
};
