import { dogOriginalIcons, IconSlider, vehicleOriginalIcons } from '../../components/avatars';
import { KALLO } from '../models';

type Props = {
  /** The tracker's model name. */
  model?: string;
  onPress: (icon: string) => void;
};

export const DevicePhotoSlider = ({ model, onPress }: Props) => {
  const isVehicle = model === KALLO;
  return (
    <IconSlider
      key={isVehicle ? 'vehicles' : 'dogs'}
      icons={isVehicle ? vehicleOriginalIcons : dogOriginalIcons}
      inset={15}
      onPress={onPress}
    />
  );
};
