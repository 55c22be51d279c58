import { Picture } from '../../resources/images/Picture';
import type { DeviceRecord } from '../records';
import { deviceImage } from './deviceImage';

/** A dog or a vehicle in a disc: the chosen icon, else the photo. */
export const TrackerPicture = ({ device, size }: { device: DeviceRecord; size: number }) => {
  const { model, data, photo = data?.photo } = device;
  return (
    <Picture
      source={deviceImage({ model, icon: data?.icon, photo })}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
};
