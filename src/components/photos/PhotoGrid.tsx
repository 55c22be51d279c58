import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TouchableOpacity } from 'react-native-gesture-handler';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import type { LibraryPhoto, PhotoAsset } from './types';

type Props = {
  photos: LibraryPhoto[];
  onCameraPress: () => void;
  onPhotoPress: (photo: PhotoAsset) => void;
};

const CAMERA = null;

/** The phone's photos inside a bottom sheet, after a cell that opens the camera. */
export const PhotoGrid = ({ photos, onCameraPress, onPhotoPress }: Props) => {
  const { t } = useTranslation();
  const side = useWindowDimensions().width / 3 - 5;
  const cell = [styles.cell, { width: side, height: side }];

  const camera = (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('camera')}
      style={cell}
      onPress={onCameraPress}
    >
      <View style={styles.camera}>
        <images.CameraSmall width={30} height={30} />
      </View>
    </TouchableOpacity>
  );

  return (
    <BottomSheetFlatList
      data={[CAMERA, ...photos]}
      numColumns={3}
      keyExtractor={(photo: LibraryPhoto | null) => photo?.node.image.uri ?? 'camera'}
      renderItem={({ item }: { item: LibraryPhoto | null }) =>
        item ? (
          <TouchableOpacity
            accessibilityRole="imagebutton"
            style={cell}
            onPress={() => onPhotoPress(item.node.image)}
          >
            <Picture source={{ uri: item.node.image.uri }} style={StyleSheet.absoluteFill} />
          </TouchableOpacity>
        ) : (
          camera
        )
      }
      showsVerticalScrollIndicator={false}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  content: { gap: 5, paddingBottom: 90 },
  row: { gap: 5, paddingHorizontal: 2.5 },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: colors.lightGrey3,
  },
  camera: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
