import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { note } from '../../api/note';
import { showAlert } from '../../platform/alert';
import type { LibraryPhoto, PhotoAsset } from '../../platform/photoLibrary.types';
import { pictureEditor } from '../../platform/pictureEditor';
import type { Size } from '../../platform/pictureEditor.types';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';
import { navigate, useParams } from '../../resources/navigation';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { BackButton } from '../BackButton';
import { Button } from '../Button';
import { ChatContainer } from '../ChatContainer';
import { ChatHeader } from '../ChatHeader';
import { CustomSafeAreaView } from '../CustomSafeAreaView';
import { Heading } from '../Heading';
import { PermissionModal } from '../PermissionModal';
import { CropEditor } from './CropEditor';
import { getGaleryPhotos } from './getGaleryPhotos';
import { PhotoPreview } from './PhotoPreview';
import { PhotoSheet } from './PhotoSheet';
import { useCamera } from './useCamera';

/** The photo that the asking screen gets as its route parameter `photo`. */
export type PickedPhoto = { fileName: string; type: string; uri: string };

/** A new photo, null to remove the old one, or undefined to leave it as it is. */
export type PhotoChange = PickedPhoto | null | undefined;

/**
 * How an uncropped photo is converted: it may be of any size, and of an iPhone's own format, which
 * few others read.
 */
const UNCROPPED = { box: { width: 1000, height: 1000 }, quality: 85 };

/**
 * Largest side of the preview: in a wide browser window a larger one would leave no room for the
 * photos.
 */
const LARGEST_PREVIEW = 480;

const tellFailure = () => showAlert(i18n.t('error'), i18n.t('galleryCropper.error'));

/** Hands the photo to the screen that asked for it, and leads back there. */
const useHandOver = () => {
  const { linkScreen } = useParams<'GalleryCropper'>();
  const isMounted = useMounted();
  const [isBusy, whileBusy] = useBusy();

  const handOver = ({ uri }: PhotoAsset) => {
    if (!linkScreen) return tellFailure();
    const photo: PickedPhoto = { fileName: uri.split('/').at(-1) ?? '', type: 'image/jpeg', uri };
    navigate(linkScreen, { photo });
  };
  const convert = async ({ uri }: PhotoAsset) => {
    const { box, quality } = UNCROPPED;
    const photo = await whileBusy(pictureEditor.resize(uri, box, quality)).catch(reason =>
      note('The photo could not be converted', reason),
    );
    if (!isMounted()) return;
    if (photo) handOver(photo);
    else tellFailure();
  };
  return { isBusy, handOver, convert };
};

/** Chooses or takes a photo, crops it for a round avatar and hands it to the screen that asked. */
const GalleryCropper = () => {
  const { t } = useTranslation();
  const { isBusy, handOver, convert } = useHandOver();
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  const [sizes, setSizes] = useState<Size>({ width: 0, height: 0 });
  const side = Math.min(sizes.width, LARGEST_PREVIEW);
  const [chosen, setChosen] = useState<PhotoAsset>();
  const [cropped, setCropped] = useState<PhotoAsset>();
  const [isCropping, setCropping] = useState(false);

  useEffect(() => {
    getGaleryPhotos(setPhotos);
  }, []);

  const choose = (photo: PhotoAsset) => {
    setChosen(photo);
    setCropping(true);
  };
  const finish = (photo: PhotoAsset) => {
    setChosen(photo);
    setCropped(photo);
    setCropping(false);
  };
  const leaveCrop = (reason?: unknown) => {
    if (reason) note('error on cropping', reason);
    setCropping(false);
  };
  const { takePhoto, permissionModal } = useCamera({ quality: 0.9, onPhoto: choose });

  return (
    <CustomSafeAreaView style={{ backgroundColor: colors.black }}>
      <View aria-hidden={isCropping} style={[{ flex: 1 }, isCropping && unreachable]}>
        <ChatHeader bgFill renderLeft={<BackButton />}>
          <Heading>{t('galleryCropper.title')}</Heading>
        </ChatHeader>
        <ChatContainer style={styles.body}>
          <View style={{ flex: 1 }} onLayout={({ nativeEvent }) => setSizes(nativeEvent.layout)}>
            <PhotoPreview photo={chosen} side={side} onPress={() => setCropping(true)} />
            {sizes.height > 0 && (
              <PhotoSheet
                space={sizes.height - side}
                photos={photos}
                onCameraPress={takePhoto}
                onPhotoPress={choose}
              />
            )}
            {chosen && (
              <View style={styles.save}>
                <Button
                  loading={isBusy}
                  onPress={() => (chosen === cropped ? handOver(chosen) : convert(chosen))}
                >
                  {t('button.save')}
                </Button>
              </View>
            )}
          </View>
        </ChatContainer>
      </View>
      {chosen && isCropping && (
        <CropEditor key={chosen.uri} uri={chosen.uri} onDone={finish} onCancel={leaveCrop} />
      )}
      <PermissionModal {...permissionModal} />
    </CustomSafeAreaView>
  );
};

export default GalleryCropper;

/** Keeps a browser's Tab key from going through all photos below the crop editor. */
const unreachable = { visibility: 'hidden' } as ViewStyle;

const styles = StyleSheet.create({
  body: { paddingTop: 0, paddingBottom: 0 },
  save: { position: 'absolute', bottom: 15, width: 170, alignSelf: 'center' },
});
