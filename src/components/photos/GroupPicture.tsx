import { storedPicture } from '../../api/storedPicture';
import { pictures } from '../../resources/images/pictures';
import type { PhotoChange } from './GalleryCropper';
import { PictureButton } from './PictureChoice';
import { RoundPicture } from './RoundPicture';
import { useGallery } from './useGallery';

type Props = {
  kind: 'group' | 'team';
  /** A new photo, or the file name of the one that the backend has. */
  photo?: PhotoChange | string;
  isLocked: boolean;
  onRemove: () => void;
};

const sourceOf = ({ kind, photo }: Pick<Props, 'kind' | 'photo'>) => {
  if (photo && typeof photo === 'object') return { uri: photo.uri };
  return storedPicture(`${kind}/photo`, photo) ?? pictures.HuntingTeam;
};

/** The picture of a group of people. The form gets a newly picked one by `usePicked`. */
export const GroupPicture = ({ kind, photo, isLocked, onRemove }: Props) => {
  const openGallery = useGallery();
  return (
    <RoundPicture source={sourceOf({ kind, photo })}>
      {!isLocked && (
        <PictureButton isChosen={Boolean(photo)} onUploadPress={openGallery} onRemove={onRemove} />
      )}
    </RoundPicture>
  );
};
