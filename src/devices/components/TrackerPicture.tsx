import { StyleSheet, View } from 'react-native';
import { AWS_S3 } from '../../api/config';
import { dogIcons, vehicleIcons } from '../../components/avatars';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { isVehicle } from '../models';
import type { DeviceRecord } from '../records';

const pictureOf = (device: DeviceRecord) => {
  const [icons, usual] = isVehicle(device)
    ? [vehicleIcons, pictures.Car]
    : [dogIcons, pictures.Dog];
  const icon = icons.find(({ name }) => name === device.data?.icon)?.image;
  const photo = device.photo ?? device.data?.photo;
  if (icon || !photo) return { source: icon ?? usual, share: 0.75 };
  return { source: { uri: `${AWS_S3}uploads/device/photo/thumbs/${photo}` }, share: 1 };
};

/** A dog or a vehicle in a disc: the chosen icon, else the photo. */
export const TrackerPicture = ({ device, size }: { device: DeviceRecord; size: number }) => {
  const { source, share } = pictureOf(device);
  const side = size * share;
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <Picture source={source} style={{ width: side, height: side }} />
    </View>
  );
};

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors['light-grey'],
  },
});
