/*
 * Shows the chosen photo in a square of the given side, with the part outside a round avatar
 * darkened. Pressing it calls `onPress`; while no photo is chosen, a hint takes its place.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { Text } from '../Text';
import { CutPhotoShape } from './RoundFrame';

type Props = {
  photo?: PhotoAsset;
  side: number;
  onPress: () => void;
};

export const PhotoPreview = ({ photo, side, onPress }: Props) => {
  const { t } = useTranslation();
  const square = [styles.square, { width: side, height: side }];
  // The hint fills a square of the same size, so the layout around it does not jump when a photo
  // is chosen.
  if (!photo)
    return (
      <View style={square}>
        <Text style={styles.hint}>{t('galleryCropper.selectPhoto')}</Text>
      </View>
    );
  // The shape lies over the photo but takes no touches, so presses reach the `Pressable`.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('button.edit')}
      style={square}
      onPress={onPress}
    >
      <Picture
        testID="chosen-photo"
        source={{ uri: photo.uri }}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
      />
      <CutPhotoShape sizes={{ width: side }} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  square: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  hint: { fontSize: 18, color: colors.grey },
});
