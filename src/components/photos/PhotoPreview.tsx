import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Size } from '../../platform/pictureEditor.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { Text } from '../Text';
import { CutPhotoShape } from './CutPhotoShape';
import type { PhotoAsset } from './types';

type Props = {
  photo?: PhotoAsset;
  /** The measured area that it stands in. */
  sizes: Size;
  onPress: () => void;
};

export const PhotoPreview = ({ photo, sizes, onPress }: Props) => {
  const { t } = useTranslation();
  const side = useWindowDimensions().width;
  const square = [styles.square, { width: side, height: side }];
  if (!photo)
    return (
      <View style={square}>
        <Text style={styles.hint}>{t('galleryCropper.selectPhoto')}</Text>
      </View>
    );
  return (
    <Pressable
      accessibilityRole="imagebutton"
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
      <CutPhotoShape sizes={sizes} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  hint: { fontSize: 18, color: colors.grey },
});
