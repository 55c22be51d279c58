/*
 * Lays out a camera cell and the given photos as square cells in a scrolling grid. The window's
 * width decides the number of columns, and from that comes the side of each cell. A press is
 * handed to the caller, which also keeps the choice: the grid asks `placeOf` for each photo's
 * number and holds no state of its own.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LegacyBaseButton } from 'react-native-gesture-handler';
import type { LibraryPhoto, PhotoAsset } from '../../platform/photoLibrary.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import { Text } from '../Text';

type Props = {
  photos: LibraryPhoto[];
  onCameraPress: () => void;
  onPhotoPress: (photo: PhotoAsset) => void;
  /** Gives the place of a chosen photo, from 1, where several can be chosen. */
  placeOf?: (photo: PhotoAsset) => number | undefined;
};

/**
 * Stands in the list's data for the camera cell. As null it fails the `item` check in
 * `renderItem`, and its key becomes 'camera'.
 */
const CAMERA = null;
const GAP = 5;
/** Width of a photo in wide browser windows, which show more than a phone's three columns. */
const WIDE_CELL = 200;

const Mark = ({ place }: { place: number }) => (
  <View style={styles.veil}>
    <View style={styles.mark}>
      <Text style={styles.place}>{place}</Text>
    </View>
  </View>
);

/** The phone's photos inside a bottom sheet, after a cell that opens the camera. */
export const PhotoGrid = ({ photos, onCameraPress, onPhotoPress, placeOf }: Props) => {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  // A window 390 wide has room for one wide cell, so the minimum of 3 applies; one 1000 wide gets
  // 5 columns.
  const columns = Math.max(3, Math.floor(width / WIDE_CELL));
  // Each column gives up one gap. With 390 and 3 columns a side is 125: three cells, two gaps of 5
  // and the row's padding of 2.5 at both ends make 390 again.
  const side = width / columns - GAP;
  const cell = [styles.cell, { width: side, height: side }];

  const camera = (
    <LegacyBaseButton
      accessibilityRole="button"
      accessibilityLabel={t('camera')}
      style={cell}
      onPress={onCameraPress}
    >
      <View style={styles.camera}>
        <images.CameraSmall width={30} height={30} />
      </View>
    </LegacyBaseButton>
  );

  // The camera has index 0 in the list, so the photos' spoken labels count from 1 without an
  // addition.
  const renderPhoto = (photo: PhotoAsset, index: number) => {
    // Without `placeOf` the place is undefined: no mark is drawn, and no selected state is
    // announced.
    const place = placeOf?.(photo);
    return (
      <LegacyBaseButton
        accessibilityRole="button"
        accessibilityLabel={`${t('chat.picture')} ${index}`}
        accessibilityState={placeOf && { selected: place !== undefined }}
        style={cell}
        onPress={() => onPhotoPress(photo)}
      >
        <Picture source={{ uri: photo.uri }} style={StyleSheet.absoluteFill} />
        {place !== undefined && <Mark place={place} />}
      </LegacyBaseButton>
    );
  };

  // A list cannot change `numColumns` while it is mounted, so `key` builds a new one when the
  // number of columns changes. `extraData` makes the cells draw again when `placeOf` is a new
  // function, since the photos themselves stay the same when the choice changes.
  return (
    <BottomSheetFlatList
      data={[CAMERA, ...photos]}
      extraData={placeOf}
      key={columns}
      numColumns={columns}
      keyExtractor={(photo: LibraryPhoto | null) => photo?.node.image.uri ?? 'camera'}
      renderItem={({ item, index }: { item: LibraryPhoto | null; index: number }) =>
        item ? renderPhoto(item.node.image, index) : camera
      }
      showsVerticalScrollIndicator={false}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.content}
    />
  );
};

/**
 * The mark's radius is half its height, and its width is just a minimum, so a long number widens
 * the circle into a pill.
 */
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
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    padding: 6,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  mark: {
    minWidth: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  place: { fontFamily: 'Roboto-Bold', fontSize: 14, color: colors.white },
});
