/*
 * Offers vehicle pictures for the model `KALLO`, and dogs for another model or none.
 */
import { KALLO } from '../../devices/models';
import { IconSlider } from './IconSlider';
import { dogOriginalIcons, vehicleOriginalIcons } from './icons';

type Props = {
  /** The tracker's model name. */
  model?: string;
  onPress: (icon: string) => void;
};

export const DevicePhotoSlider = ({ model, onPress }: Props) => {
  const isVehicle = model === KALLO;
  // The key differs for each list, so a change of model mounts a new slider at its first icon.
  return (
    <IconSlider
      key={isVehicle ? 'vehicles' : 'dogs'}
      icons={isVehicle ? vehicleOriginalIcons : dogOriginalIcons}
      inset={15}
      onPress={onPress}
    />
  );
};
