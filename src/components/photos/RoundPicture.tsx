/*
 * Draws a picture cut to a circle with a coloured ring, and lays its children over it. They are
 * siblings of the frame, because its hidden overflow would cut off a button that sticks out over
 * the edge.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import type { ImageSource } from '../Participant';

type Props = PropsWithChildren<{
  source: ImageSource;
  /** Colour of the ring around the picture. */
  ring?: string;
}>;

/** The large round picture at the top of a profile. */
export const RoundPicture = ({ source, ring = colors.white, children }: Props) => (
  <View style={styles.place}>
    <View style={[styles.frame, { borderColor: ring }]}>
      <Picture source={source} style={{ flex: 1 }} />
    </View>
    {children}
  </View>
);

/**
 * `PictureChoice` derives the height of its slider from this too, so a change here moves both.
 */
export const PICTURE_SIZE = 130;

const styles = StyleSheet.create({
  place: { alignSelf: 'center', width: PICTURE_SIZE, height: PICTURE_SIZE },
  frame: {
    flex: 1,
    borderRadius: PICTURE_SIZE / 2,
    borderWidth: 4,
    backgroundColor: colors.lightGrey3,
    overflow: 'hidden',
    boxShadow: '0 4px 12px rgba(0,0,0,0.12)',
  },
});
