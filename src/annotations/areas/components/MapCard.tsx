/*
 * Lays a card with a picture, a title, a text and buttons over the map, and provides the state for
 * showing such a card. useShown keeps whether the card is shown and lets a parent open or close it
 * through a ref. MapCard itself holds no such state and reports a press on its close button
 * through onClose.
 */
import { type PropsWithChildren, type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CloseButton } from '../../../components/CloseButton';
import { Text } from '../../../components/Text';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../../map/constants';
import type { ModalHandle } from '../../../map/managers';
import { useBackToClose } from '../../../map/useBackToClose';
import { colors } from '../../../resources/colors';
import { Picture } from '../../../resources/images/Picture';
import { pictures } from '../../../resources/images/pictures';

type CardProps = PropsWithChildren<{
  title: string;
  description?: string;
  /**
   * Without it the card has no close button.
   */
  onClose?: () => void;
}>;

/** Points between the card and the tab bar: a round button rises from the bar. */
const GAP = 30;

/**
 * The picture's height in points. On a low phone the picture is smaller, so that the text and the
 * buttons fit.
 */
const PICTURE_HEIGHT = 182;

/** A card on the map that leaves the tab bar in reach. */
export const MapCard = ({ title, description, onClose, children }: CardProps) => {
  // Also limits the picture: 182 points are reached from a window height of 819 (182 × 4.5), and
  // at 667 the picture is about 148 high.
  const { height } = useWindowDimensions();
  // Taken off twice because the card is centred: it clears the tab bar below only if the same room
  // stays free above. Longer content scrolls inside the card.
  const maxHeight = height - 2 * (NAVIGATION_BOTTOM_TABS_HEIGHT + GAP);
  return (
    <View style={styles.layer}>
      <View style={[styles.card, { maxHeight }]}>
        <ScrollView contentContainerStyle={styles.content}>
          <Picture
            source={pictures.GeofenceGif}
            contentFit="contain"
            style={{ width: 190, height: Math.min(PICTURE_HEIGHT, height / 4.5) }}
          />
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {description && <Text style={styles.description}>{description}</Text>}
          <View style={styles.buttons}>{children}</View>
        </ScrollView>
        {onClose && <CloseButton style={styles.close} onPress={onClose} />}
      </View>
    </View>
  );
};

export const useShown = (innerRef: Ref<ModalHandle>) => {
  const [isShown, setShown] = useState(false);
  const close = () => setShown(false);
  // No dependencies are given, so the handle is renewed at each render. An older handle works as
  // well, since setShown stays the same.
  useImperativeHandle(innerRef, () => ({ open: () => setShown(true), close }));
  // Hooks must run at each render, so the state is passed in instead of calling this only while
  // the card is shown.
  useBackToClose(close, isShown);
  return { isShown, close };
};

/**
 * `box-none` on the layer lets touches beside the card through to the map, although the layer
 * covers the whole of it; the card still takes its own.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  card: {
    width: '80%',
    maxWidth: 400,
    borderRadius: 14,
    backgroundColor: colors.white,
    boxShadow: '0 4px 20px rgba(0,0,0,0.35)',
  },
  content: { alignItems: 'center', padding: 20, gap: 12 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 22, textAlign: 'center', color: colors.black },
  description: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.black },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: '100%', marginTop: 4 },
  close: { position: 'absolute', top: 2, right: 2 },
});
