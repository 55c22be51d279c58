import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BaseButton } from 'react-native-gesture-handler';
import type { LibraryPhoto, PhotoAsset } from '../../platform/photoLibrary.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import { Sheet } from '../Sheet';

type GridProps = {
  photos: LibraryPhoto[];
  onCameraPress: () => void;
  onPhotoPress: (photo: PhotoAsset) => void;
};

const CAMERA = null;
const GAP = 5;
/** Phones show three columns, wide browser windows more. */
const WIDE_CELL = 200;

/** The phone's photos inside a bottom sheet, after a cell that opens the camera. */
const PhotoGrid = ({ photos, onCameraPress, onPhotoPress }: GridProps) => {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const columns = Math.max(3, Math.floor(width / WIDE_CELL));
  const side = width / columns - GAP;
  const cell = [styles.cell, { width: side, height: side }];

  const camera = (
    <BaseButton
      accessibilityRole="button"
      accessibilityLabel={t('camera')}
      style={cell}
      onPress={onCameraPress}
    >
      <View style={styles.camera}>
        <images.CameraSmall width={30} height={30} />
      </View>
    </BaseButton>
  );

  return (
    <BottomSheetFlatList
      data={[CAMERA, ...photos]}
      key={columns}
      numColumns={columns}
      keyExtractor={(photo: LibraryPhoto | null) => photo?.node.image.uri ?? 'camera'}
      renderItem={({ item, index }: { item: LibraryPhoto | null; index: number }) =>
        item ? (
          <BaseButton
            accessibilityRole="button"
            accessibilityLabel={`${t('chat.picture')} ${index}`}
            style={cell}
            onPress={() => onPhotoPress(item.node.image)}
          >
            <Picture source={{ uri: item.node.image.uri }} style={StyleSheet.absoluteFill} />
          </BaseButton>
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

type Props = GridProps & {
  /** The height below the preview. */
  space: number;
};

const OVERLAP = 25;
const PULL = 100;

/** Lies below the square preview; pulled up it shows more photos, pulled down it goes. */
export const PhotoSheet = ({ space, ...grid }: Props) => {
  const [isClosed, setClosed] = useState(false);
  const rest = Math.max(space + OVERLAP, PULL + OVERLAP);
  if (isClosed) return null;
  return (
    <Sheet
      snapPoints={[rest, rest + PULL]}
      enableDynamicSizing={false}
      enablePanDownToClose
      onClose={() => setClosed(true)}
      style={styles.sheet}
      backgroundStyle={{ backgroundColor: colors['light-grey'] }}
    >
      <PhotoGrid {...grid} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: GAP, paddingBottom: 90 },
  row: { gap: GAP, paddingHorizontal: GAP / 2 },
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
  sheet: { borderRadius: 15, boxShadow: '0 -2px 12px rgba(0,0,0,0.15)' },
});
