import { AWS_S3 } from '../../api/config';
import { pictures } from '../../resources/images/pictures';
import { accountIcons } from './icons';

type Person = { photo?: string | null; icon?: string | null };

/** A person's picture: the photo, else the chosen icon, else the default picture. */
export const getImageSource = (person?: Person | null) => {
  if (person?.photo) return { uri: `${AWS_S3}uploads/user/photo/thumbs/${person.photo}` };
  return accountIcons.find(({ name }) => name === person?.icon)?.image ?? pictures.UserDefault;
};
