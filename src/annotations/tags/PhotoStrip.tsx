/*
 * Shows photos as square tiles in a row that scrolls sideways, for the draft as well as for a
 * stored tag. The callbacks decide what a tile can do: with neither of them it is a plain picture.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LegacyScrollView } from 'react-native-gesture-handler';
import { storedPicture } from '../../api/storedPicture';
import { SheetPress } from '../../components/SheetPress';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import type { TagPhoto } from '../records';
import { isLocal } from './draft';

/**
 * A local photo is shown from its own `uri`, any other by its file name from the stored
 * thumbnails.
 */
const sourceOf = (photo: TagPhoto) =>
  isLocal(photo) ? { uri: photo.uri } : storedPicture('poi/thumbs', photo.file);

/**
 * A third of the window less 40 points: a window 400 wide gives tiles of 120. As a hook it follows
 * a change of the window's size.
 */
export const usePhotoSide = () => (useWindowDimensions().width - 40) / 3;

/**
 * `onPress` gets the position, which a viewer can start from, while `onDelete` gets the photo
 * itself, which stays right even if the list has shifted.
 */
type Props = {
  photos: TagPhoto[];
  onPress?: (index: number) => void;
  /** If given, each photo has a badge that removes the photo. */
  onDelete?: (photo: TagPhoto) => void;
  /** Stands before the photos. */
  children?: ReactNode;
};

/** The photos of a tag in a row. */
export const PhotoStrip = ({ photos, onPress, onDelete, children }: Props) => {
  const { t } = useTranslation();
  const side = usePhotoSide();
  return (
    <LegacyScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {children}
      {photos.map((photo, index) => {
        // Counted from 1, so that a screen reader can tell the photos and their delete buttons
        // apart.
        const name = `${t('newTag.tagPhoto')} ${index + 1}`;
        const picture = <Picture source={sourceOf(photo)} style={styles.photo} />;
        // The badge comes after the picture, beside its press area and not inside it, so it lies
        // on top and a press on it doesn't count as one on the photo.
        return (
          <View key={photo.uri ?? photo.file} style={{ width: side, height: side }}>
            {onPress ? (
              <SheetPress
                accessibilityLabel={name}
                style={{ flex: 1 }}
                onPress={() => onPress(index)}
              >
                {picture}
              </SheetPress>
            ) : (
              picture
            )}
            {onDelete && (
              <SheetPress
                accessibilityLabel={`${t('button.delete')}: ${name}`}
                style={styles.corner}
                onPress={() => onDelete(photo)}
              >
                <View style={styles.badge}>
                  <MaterialCommunityIcons name="minus" size={18} color={colors.red} />
                </View>
              </SheetPress>
            )}
          </View>
        );
      })}
    </LegacyScrollView>
  );
};

/**
 * The corner takes presses on 48 by 48 points, though the badge drawn in it is only 26 wide.
 */
const styles = StyleSheet.create({
  row: { gap: 4 },
  photo: { flex: 1, borderRadius: 10, backgroundColor: colors.lightGrey3 },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 48,
    height: 48,
    padding: 5,
    alignItems: 'flex-end',
  },
  badge: {
    width: 26,
    height: 26,
    borderRadius: 13,
    borderWidth: 2,
    borderColor: colors.red,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
