/*
 * Shows the camera's picture in a rounded square and passes on the text of a QR code. The parent
 * holds the state: once it sets `isActive` to false, a layer covers the picture, with a spinner
 * while `isBusy` and a refresh sign after that.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { PermissionModal } from '../../components/PermissionModal';
import { useCameraPermission } from '../../components/useCameraPermission';
import { Scanner } from '../../platform/Scanner';
import { colors } from '../../resources/colors';

type Props = {
  /**
   * Nothing in here switches it. The parent has to make it false after a read, or the layer that
   * offers a restart doesn't appear.
   */
  isActive: boolean;
  /** True while the code that was read is on its way to the backend. */
  isBusy: boolean;
  onRead: (text: string) => void;
  /**
   * Called by a press on the layer, which is disabled during `isBusy`, so no restart can cut into
   * a running call.
   */
  onRestart: () => void;
};

/** Reads one code, and the next one after a press. */
export const Viewfinder = ({ isActive, isBusy, onRead, onRestart }: Props) => {
  const { mayFilm, permissionModal } = useCameraPermission();
  return (
    <View style={styles.frame}>
      <Scanner kinds={['qr']} style={styles.picture} {...{ mayFilm, isActive, onRead }} />
      {!isActive && (
        <Pressable accessible={false} disabled={isBusy} style={styles.rest} onPress={onRestart}>
          {isBusy ? (
            <ActivityIndicator size="large" color={colors.white} />
          ) : (
            <MaterialCommunityIcons name="refresh" size={64} color={colors.white} />
          )}
        </Pressable>
      )}
      <PermissionModal {...permissionModal} />
    </View>
  );
};

/**
 * Shared by the frame and the picture, so the picture fills the frame, which clips it to the round
 * corners.
 */
const SIZE = 230;

const styles = StyleSheet.create({
  frame: {
    width: SIZE,
    height: SIZE,
    borderRadius: 46,
    alignSelf: 'center',
    overflow: 'hidden',
    backgroundColor: colors.brown,
  },
  picture: { width: SIZE, height: SIZE },
  rest: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.drawerOverlay,
  },
});
