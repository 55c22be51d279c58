/*
 * Shows a group's photo and lets the owner replace or remove it. A new photo arrives as a route
 * parameter, and an effect uploads it at once. Until it is stored it lives in `picked`, which
 * covers the group's own photo and, after a failed upload, brings up the save button for another
 * try.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Button } from '../../components/Button';
import type { PickedPhoto } from '../../components/photos';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import type { MainParams } from '../../resources/navigation';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { deleteContactGroupPhoto, uploadContactGroupPhoto } from '../groupActions';
import type { ContactGroupRecord } from '../records';
import { GroupPicture } from './GroupPicture';

type Props = { group: ContactGroupRecord; isMine: boolean };

/** A photo that did not get through stays, and a press on its button sends or changes it. */
export const OpenGroupPhoto = ({ group: { id, photo }, isMine }: Props) => {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<MainParams, 'ContactGroup'>>();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [picked, setPicked] = useState<PickedPhoto>();
  const [isBusy, setBusy] = useState(false);

  const upload = useFn(async (next: PickedPhoto) => {
    setPicked(next);
    setBusy(true);
    const isStored = await dispatch(uploadContactGroupPhoto(id, next));
    // Comes before the mounted check, so a failure is reported even when the user has left the
    // screen.
    if (!isStored) showFailure('contacts.errorMessage');
    if (!isMounted()) return;
    setBusy(false);
    // With `picked` empty the picture falls back to the group's `photo`.
    if (isStored) setPicked(undefined);
  });
  const next = params?.photo as PickedPhoto | undefined;
  // Depends on the photo object, so a render with the same parameter doesn't upload it again.
  useEffect(() => {
    if (next) upload(next);
  }, [next, upload]);

  const remove = async () => {
    // A photo that isn't stored yet is only dropped here, without a request. The stored one shows
    // again, and a further removal deletes that.
    if (picked) return setPicked(undefined);
    setBusy(true);
    if (!(await dispatch(deleteContactGroupPhoto(id)))) showFailure('groups.photoNotDeleted');
    if (isMounted()) setBusy(false);
  };
  return (
    <>
      <GroupPicture photo={picked ?? photo} isLocked={!isMine || isBusy} onRemove={remove} />
      {picked && !isBusy && (
        <Button buttonStyle="bordered" onPress={() => upload(picked)}>
          {t('button.save')}
        </Button>
      )}
    </>
  );
};
