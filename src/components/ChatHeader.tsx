import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { Picture } from '../resources/images/Picture';
import { pictures } from '../resources/images/pictures';

type Props = PropsWithChildren<{
  renderLeft?: ReactNode;
  renderRight?: ReactNode;
  bgFill?: boolean;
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
  isIosTopOffset,
  children,
}: Props) => (
  <View style={[styles.outer, isIosTopOffset && { paddingTop: 25 }]}>
    <View style={styles.band}>
      {!bgFill && <MapGround />}
      <View style={styles.slot}>{renderLeft}</View>
      {children}
      <View style={styles.slot}>{renderRight}</View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  outer: { backgroundColor: colors.brown },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 20,
    paddingBottom: 55,
    marginBottom: -35,
    backgroundColor: colors.brown,
    overflow: 'hidden',
  },
  slot: { width: 50 },
});
