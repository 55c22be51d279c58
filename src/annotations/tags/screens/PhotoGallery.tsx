/*
 * Shows a grid of library photos in which a press adds a photo to the new tag or takes it out
 * again. The selection lives in the store: check marks are derived from the tag's images, so a
 * press takes effect at once and the save button merely leads back to the map. Local state holds
 * the loaded photos and a running count that decides whether that button is shown.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEffect, useState } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../../components/Button';
import { PermissionModal } from '../../../components/PermissionModal';
import {
  getGaleryPhotos,
  type LibraryPhoto,
  type PhotoAsset,
  useCamera,
} from '../../../components/photos';
import { ScreenFrame } from '../../../components/ScreenFrame';
import { colors } from '../../../resources/colors';
import { useTranslation } from '../../../resources/i18n';
import { Picture } from '../../../resources/images/Picture';
import { navigate } from '../../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { addPhoto, removePhoto } from '../draft';

const goToMap = () => navigate('Map');

/**
 * Stands at the head of the list's data for the camera cell. Being null, it is told from a photo
 * by a plain truth test when cells and keys are made.
 */
const CAMERA = null;
const COLUMNS = 3;

/** The phone's newest photos, to be chosen for the tag, after a cell that opens the camera. */
const PhotoGallery = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // One less than a third leaves room for the gaps of 1 between columns: a width of 390 gives 129,
  // and three cells with two gaps take 389.
  const side = useWindowDimensions().width / COLUMNS - 1;
  const images = useAppSelector(state => state.tagReducer.newTag?.images) ?? [];
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  const [changes, setChanges] = useState(0);
  useEffect(() => {
    getGaleryPhotos(setPhotos);
  }, []);

  // Unlike a press in the grid, a picture from the camera ends the visit at once, so it does not
  // touch `changes`.
  const take = (photo: PhotoAsset) => {
    dispatch(addPhoto(photo));
    goToMap();
  };
  const { takePhoto, permissionModal } = useCamera({ quality: 0.75, onPhoto: take });

  // An image also matches by `oldUri`, so it stays checked when its `uri` is no longer that of the
  // library photo. Images without a `uri` never match.
  const isChosen = ({ uri }: PhotoAsset) =>
    images.some(image => image.uri && (image.uri === uri || image.oldUri === uri));
  const press = (photo: PhotoAsset) => {
    // Choosing a photo and pressing it again gives 1 and then 0, which hides the save button. This
    // line and the next both use the images of the last render, so they agree on whether the photo
    // was chosen.
    setChanges(changes + (isChosen(photo) ? -1 : 1));
    dispatch(isChosen(photo) ? removePhoto(photo) : addPhoto(photo));
  };

  const cell = [styles.cell, { width: side, height: side }];
  // The camera cell has index 0, so the spoken number of the first photo is 1. The padding below
  // the last row leaves space for the save button, which floats above the list.
  return (
    <ScreenFrame title={t('newTag.createTag')} onBack={goToMap}>
      <FlatList
        data={[CAMERA, ...photos]}
        numColumns={COLUMNS}
        keyExtractor={photo => photo?.node.image.uri ?? 'camera'}
        extraData={images}
        columnWrapperStyle={{ gap: 1 }}
        contentContainerStyle={{ gap: 1, paddingBottom: bottom + 90 }}
        renderItem={({ item, index }) =>
          item ? (
            <Pressable
              accessibilityRole="checkbox"
              accessibilityLabel={`${t('newTag.tagPhoto')} ${index}`}
              aria-checked={isChosen(item.node.image)}
              style={cell}
              onPress={() => press(item.node.image)}
            >
              <Picture source={{ uri: item.node.image.uri }} style={StyleSheet.absoluteFill} />
              {isChosen(item.node.image) && (
                <View style={styles.veil}>
                  <MaterialCommunityIcons name="check" size={62} color={colors.yelow} />
                </View>
              )}
            </Pressable>
          ) : (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('camera')}
              style={cell}
              onPress={takePhoto}
            >
              <View style={styles.camera}>
                <MaterialCommunityIcons name="camera" size={34} color={colors.white} />
              </View>
            </Pressable>
          )
        }
      />
      {changes !== 0 && (
        <View style={[styles.save, { bottom: bottom + 10 }]}>
          <Button onPress={goToMap}>{t('save')}</Button>
        </View>
      )}
      <PermissionModal {...permissionModal} />
    </ScreenFrame>
  );
};

export default PhotoGallery;

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.lightGrey3 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  camera: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  save: { position: 'absolute', width: 200, alignSelf: 'center' },
});
