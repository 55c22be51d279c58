import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../resources/colors';
import type { ImageSource } from '../Participant';
import { CameraPicker } from './CameraPicker';
import type { PhotoChange } from './GalleryCropper';
import { PICTURE_SIZE, RoundPicture } from './RoundPicture';

type Props = PropsWithChildren<{
  source: ImageSource;
  /** The photo of the profile. A newly picked one closes the choice. */
  photo: PhotoChange | string;
  /** True when there is a picture to change or to delete. */
  isChosen: boolean;
  isLocked: boolean;
  /** Draws the avatars to choose from, and the way to the photos. */
  renderSlider: (onChoose: (icon: string) => void) => ReactNode;
  onChoose: (icon: string) => void;
  onRemove: () => void;
}>;

type ButtonProps = Pick<Props, 'isChosen' | 'onRemove'> & { onUploadPress: () => void };

/** The button at the edge of a `RoundPicture`. */
export const PictureButton = ({ isChosen, ...ways }: ButtonProps) => (
  <CameraPicker
    {...ways}
    isPhoto={isChosen}
    containerStyle={styles.button}
    renderIcon={() => (
      <MaterialCommunityIcons name={isChosen ? 'pencil' : 'plus'} size={22} color={colors.white} />
    )}
  />
);

/**
 * The round picture of a profile, with a button to change it. The children are hidden while the
 * user chooses.
 */
export const PictureChoice = (props: Props) => {
  const { source, photo, isChosen, isLocked, renderSlider, onChoose, onRemove, children } = props;
  const [isChoosing, setChoosing] = useState(false);

  useEffect(() => {
    if (photo && typeof photo === 'object') setChoosing(false);
  }, [photo]);

  if (isChoosing) {
    const take = (icon: string) => {
      setChoosing(false);
      onChoose(icon);
    };
    return <View style={styles.slider}>{renderSlider(take)}</View>;
  }
  return (
    <>
      <RoundPicture source={source}>
        {!isLocked && (
          <PictureButton
            isChosen={isChosen}
            onUploadPress={() => setChoosing(true)}
            onRemove={onRemove}
          />
        )}
      </RoundPicture>
      {children}
    </>
  );
};

const styles = StyleSheet.create({
  slider: { height: PICTURE_SIZE + 25, marginHorizontal: -24 },
  button: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 3,
    borderColor: colors['light-grey2'],
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
