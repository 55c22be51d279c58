import { useEffect, useState } from 'react';
import type { FormOf } from '../../components/form/useForm';
import type { PhotoChange } from '../../components/photos';
import { PictureChoice } from '../../components/photos/PictureChoice';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { isVehicle } from '../models';
import { DevicePhotoSlider } from './DevicePhotoSlider';
import { deviceImage } from './deviceImage';
import { IconColorPicker, splitIcon } from './IconColorPicker';

/** An avatar and a photo rule each other out. */
type Looks = { icon: string | null; color?: string; photo?: PhotoChange };

type Props = {
  form: Pick<FormOf<Looks>, 'values' | 'change' | 'isBusy'>;
  model?: string;
  /** The file name of the photo that the device has. */
  stored?: string | null;
};

/** The colour of the last avatar, which the next one takes too. */
const useLastColor = (icon: string | null) => {
  const [last, setLast] = useState('');
  useEffect(() => {
    if (icon) setLast(splitIcon(icon).suffix);
  }, [icon]);
  return last;
};

/** The picture of a dog or vehicle: an avatar, a dog's in one of six colours, or a photo. */
export const DevicePicture = ({ form: { values, change, isBusy }, model, stored }: Props) => {
  const { t } = useTranslation();
  const { icon, photo = stored } = values;
  const lastColor = useLastColor(icon);
  usePicked('photo', picked => change({ icon: null, photo: picked }));
  const isDog = !isVehicle({ model });
  return (
    <PictureChoice
      source={deviceImage({ model, icon, photo })}
      photo={photo}
      isChosen={Boolean(icon || photo)}
      isLocked={isBusy}
      renderSlider={onChoose => <DevicePhotoSlider model={model} onPress={onChoose} />}
      onChoose={motif => change({ icon: isDog ? motif + lastColor : motif, photo: null })}
      onRemove={() => change({ icon: '', photo: null })}
    >
      {icon && isDog && (
        <>
          <Text style={styles.title}>{t('addDevice.input.color')}</Text>
          <IconColorPicker icon={icon} onChange={change} />
        </>
      )}
    </PictureChoice>
  );
};

const styles = {
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown, marginTop: 12 },
} as const;
