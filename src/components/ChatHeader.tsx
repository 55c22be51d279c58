import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';
import { colors } from '../resources/colors';
import { Picture } from '../resources/images/Picture';
import { pictures } from '../resources/images/pictures';

/** Free space between a header's upper edge and its buttons. */
const EDGE = 20;

/** Width of the place for a button on either side of a header. */
export const SLOT = 50;

/**
 * The height to leave free above a header's buttons. An iPhone's header reaches up behind the clock
 * and the camera.
 */
export const useHeaderRoom = () => {
  const { top } = useSafeAreaInsets();
  return platformName() === 'ios' ? Math.max(25, top - EDGE) : 0;
};

type Props = PropsWithChildren<{
  renderLeft?: ReactNode;
  renderRight?: ReactNode;
  bgFill?: boolean;
  /** False where the header doesn't stand at the top of the screen. */
  isIosTopOffset?: boolean;
}>;

const MapGround = () => (
  <View style={StyleSheet.absoluteFill}>
    <Picture source={pictures.MapBg} style={StyleSheet.absoluteFill} />
    <LinearGradient
      colors={['rgb(31,27,25)', 'rgba(49,49,41,0.75)']}
      style={StyleSheet.absoluteFill}
    />
  </View>
);

/** The band at the top of a screen; the body below covers its lower part with round corners. */
export const ChatHeader = ({
  renderLeft,
  renderRight,
  bgFill,
  isIosTopOffset = true,
  children,
}: Props) => {
  const room = useHeaderRoom();
  return (
    <View style={[styles.outer, isIosTopOffset && { paddingTop: room }]}>
      <View style={styles.band}>
        {!bgFill && <MapGround />}
        <View style={styles.slot}>{renderLeft}</View>
        <View style={styles.title}>{children}</View>
        {renderRight && <View style={[styles.slot, styles.end]}>{renderRight}</View>}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  outer: { backgroundColor: colors.brown },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: EDGE,
    paddingBottom: 55,
    marginBottom: -35,
    backgroundColor: colors.brown,
    overflow: 'hidden',
  },
  slot: { minWidth: SLOT },
  end: { alignItems: 'flex-end' },
  title: { flex: 1, alignItems: 'center', paddingHorizontal: 8 },
});
