/*
 * Shows the user's picture and turns each choice into a form change. Photo and avatar exclude each
 * other: choosing an avatar sets the photo to null, and removing clears both.
 */
import { AccountPhotoSlider, getImageSource } from '../../components/avatars';
import type { PhotoChange } from '../../components/photos';
import { PictureChoice } from '../../components/photos/PictureChoice';
import { NO_ICON } from './profileForm';

type Choice = { icon: string; photo?: PhotoChange };

type Props = {
  form: { values: Choice; change: (choice: Choice) => void; isBusy: boolean };
  /** File name of the photo that the account has. */
  stored?: string | null;
};

/** The round picture of the user, and the avatars to choose from instead. */
export const ProfilePicture = ({ form, stored }: Props) => {
  // The default applies to undefined alone: an untouched photo shows the stored one, while null
  // means removed.
  const { icon, photo = stored } = form.values;
  const hasIcon = Boolean(icon) && icon !== NO_ICON && icon !== 'null';
  // A new photo is an object with its own `uri`; a stored one is just a file name.
  const isPicked = typeof photo === 'object' && photo !== null;
  return (
    <PictureChoice
      source={isPicked ? { uri: photo.uri } : getImageSource({ photo, icon })}
      photo={photo}
      isChosen={Boolean(photo) || hasIcon}
      isLocked={form.isBusy}
      renderSlider={onChoose => <AccountPhotoSlider onPress={onChoose} />}
      onChoose={name => form.change({ icon: name, photo: null })}
      onRemove={() => form.change({ icon: '', photo: null })}
    />
  );
};
