import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountPhotoSlider, getImageSource } from '../../components/avatars';
import { CameraPicker } from '../../components/photos';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { NO_ICON } from './profileForm';
import type { PhotoChange } from './saveProfile';

type Choice = { icon: string; photo?: PhotoChange };

type Props = {
  form: { values: Choice; change: (choice: Choice) => void; isBusy: boolean };
  /** File name. */
  stored?: string | null;
};

/** The round picture of the user, and the avatars to choose from instead. */
export const ProfilePicture = ({ form, stored }: Props) => {
  const { icon, photo = stored } = form.values;
  const [isChoosing, setChoosing] = useState(false);
  const hasIcon = Boolean(icon) && icon !== NO_ICON && icon !== 'null';
  const isPicked = typeof photo === 'object' && photo !== null;

  // A photo that has come from the library ends the choice.
  useEffect(() => {
    if (photo && typeof photo === 'object') setChoosing(false);
  }, [photo]);

  if (isChoosing) {
    const take = (name: string) => {
      setChoosing(false);
      form.change({ icon: name, photo: null });
    };
    return (
      <View style={styles.slider}>
        <AccountPhotoSlider onPress={take} />
      </View>
    );
  }
  const source = isPicked ? { uri: photo.uri } : getImageSource({ photo, icon });
  return (
    <View style={styles.place}>
      <View style={styles.frame}>
        <Picture source={source} style={styles.picture} />
      </View>
      {!form.isBusy && (
        <CameraPicker
          isPhoto={Boolean(photo) || hasIcon}
          onUploadPress={() => setChoosing(true)}
          onRemove={() => form.change({ icon: '', photo: null })}
          containerStyle={styles.button}
          renderIcon={() => (
            <MaterialCommunityIcons
              name={photo || hasIcon ? 'pencil' : 'plus'}
              size={22}
              color={colors.white}
            />
          )}
        />
      )}
    </View>
  );
};

const SIZE = 130;

const styles = StyleSheet.create({
  slider: { height: SIZE + 25, marginHorizontal: -24 },
  place: { alignSelf: 'center', width: SIZE, height: SIZE },
  frame: {
    flex: 1,
    borderRadius: SIZE / 2,
    borderWidth: 4,
    borderColor: colors.white,
    backgroundColor: colors.lightGrey3,
    overflow: 'hidden',
    boxShadow: '0 4px 12px rgba(0,0,0,0.12)',
  },
  picture: { flex: 1 },
  button: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 3,
    borderColor: colors['light-grey2'],
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
