/*
 * Shows the phone's photos in a sheet, where a press attaches a photo or takes it off again. Which
 * photos are chosen isn't kept here but read from the conversation's files, so the marks in the
 * grid follow any change made elsewhere. The parent opens and closes the sheet through a handle,
 * and the sheet reports back through `onOpenEnd` and `onCloseEnd`. Photos from the camera take the
 * same path as those from the grid.
 */
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { PermissionModal } from '../../components/PermissionModal';
import {
  getGaleryPhotos,
  type LibraryPhoto,
  type PhotoAsset,
  resizeImage,
  useCamera,
} from '../../components/photos';
import { PhotoGrid } from '../../components/photos/PhotoGrid';
import { Sheet, type SheetHandle } from '../../components/Sheet';
import { BOTTOM_CHAT_PANEL_HEIGHT } from '../../map/constants';
import type { PanelHandle } from '../../map/managers';
import { useAppDispatch } from '../../store/hooks';
import { type Conversation, keyOf, type PendingAttachment } from '../records';
import { attach, detach, useFiles, useUpload } from '../sending/files';

/**
 * Either address may match. A file whose `uri` changed on the way is still recognised by its
 * `oldUri`, and without that a second press would attach the photo again instead of removing it.
 */
const isOf =
  ({ uri }: PhotoAsset) =>
  ({ type, file }: PendingAttachment) =>
    type === 'image' && (file.uri === uri || file.oldUri === uri);

type Props = {
  to: Conversation;
  innerRef: Ref<PanelHandle>;
  onOpenEnd: () => void;
  onCloseEnd: () => void;
};

/** The phone's photos and its camera. Chosen photos go with the next message. */
export const BottomGalleryPanel = ({ to, innerRef, onOpenEnd, onCloseEnd }: Props) => {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  const { attached } = useFiles(to);
  const isBusy = useUpload(to) !== undefined;
  /** Photos that are still being made smaller: a second press on one adds nothing. */
  const beingResized = useRef(new Set<string>());

  const add = async (photo: PhotoAsset) => {
    // A ref and not a state, so that a quick second press sees the entry without waiting for a
    // render.
    if (beingResized.current.has(photo.uri)) return;
    beingResized.current.add(photo.uri);
    await dispatch(attach({ type: 'image', to, file: await resizeImage(photo) }));
    // Only after the attaching is done. If the entry went earlier, there would be a gap in which
    // neither this set nor `attached` knew the photo.
    beingResized.current.delete(photo.uri);
  };
  const { takePhoto, permissionModal } = useCamera({
    quality: 0.75,
    onPhoto: add,
    purpose: keyOf(to),
  });

  const press = (photo: PhotoAsset) => {
    const chosen = attached.find(isOf(photo));
    if (!chosen) add(photo);
    // During an upload the photo may be on its way already, so it stays.
    else if (!isBusy) dispatch(detach(chosen));
  };
  // The place counts from 1 in the order of attaching, and documents count as well: after one
  // document, the first photo gets 2. A photo that isn't chosen has no place.
  const placeOf = (photo: PhotoAsset) => {
    const place = attached.findIndex(isOf(photo));
    return place < 0 ? undefined : place + 1;
  };

  // Another conversation's screen may lie above this one. The button there must open the panel there.
  const isInFront = useIsFocused();
  // Without a list of dependencies the handle is made anew at each render.
  useImperativeHandle(isInFront ? innerRef : null, () => ({
    open: async () => {
      // The sheet rises only after the photos were asked for. It may be gone by then, hence the
      // optional call.
      await getGaleryPhotos(setPhotos);
      sheet.current?.snapToIndex(0);
    },
    close: () => sheet.current?.close(),
  }));

  // The sheet reports -1 when it is closed and 0 at its only height. Closing empties the grid, and
  // the next opening loads the photos again.
  const finish = (stop: number) => {
    if (stop >= 0) return onOpenEnd();
    setPhotos([]);
    onCloseEnd();
  };

  return (
    <>
      <Sheet
        ref={sheet}
        index={-1}
        snapPoints={[BOTTOM_CHAT_PANEL_HEIGHT]}
        enableDynamicSizing={false}
        enablePanDownToClose
        onChange={finish}
      >
        <PhotoGrid
          photos={photos}
          onCameraPress={takePhoto}
          onPhotoPress={press}
          placeOf={placeOf}
        />
      </Sheet>
      <PermissionModal {...permissionModal} />
    </>
  );
};
