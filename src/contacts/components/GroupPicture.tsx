import { useNavigation, useRoute } from '@react-navigation/native';
import { AWS_S3 } from '../../api/config';
import type { PhotoChange } from '../../components/photos';
import { PictureButton } from '../../components/photos/PictureChoice';
import { RoundPicture } from '../../components/photos/RoundPicture';
import { pictures } from '../../resources/images/pictures';
import type { MainParams } from '../../resources/navigation';

type Props = {
  /** A new one, or the name under which the backend keeps it. */
  photo?: PhotoChange | string;
  isLocked: boolean;
  onRemove: () => void;
};

const sourceOf = (photo: Props['photo']) => {
  if (!photo) return pictures.HuntingTeam;
  return { uri: typeof photo === 'string' ? `${AWS_S3}uploads/group/photo/${photo}` : photo.uri };
};

/** A group's picture. The new one comes back to the screen as its parameter `photo`. */
export const GroupPicture = ({ photo, isLocked, onRemove }: Props) => {
  const { name: linkScreen } = useRoute();
  const { navigate } = useNavigation<{
    navigate: (name: 'GalleryCropper', params: MainParams['GalleryCropper']) => void;
  }>();
  return (
    <RoundPicture source={sourceOf(photo)}>
      {!isLocked && (
        <PictureButton
          isChosen={Boolean(photo)}
          onUploadPress={() => navigate('GalleryCropper', { linkScreen })}
          onRemove={onRemove}
        />
      )}
    </RoundPicture>
  );
};
