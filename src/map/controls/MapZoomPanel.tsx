/*
 * Draws the plus and minus buttons, which move the camera's zoom by one step through the zoomBy
 * thunk. While the map shows the past it adds a lit close button, whose press goes to
 * BottomPanelHistoryManager. The column decides the layout: the close button normally stands below
 * the zoom, and beside it on a screen that is too short.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { MapCamera } from '../camera/createMapCamera';
import { zoomBy } from '../camera/view';
import { BottomPanelHistoryManager } from '../managers';
import { isInThePast } from '../occupation';
import { ControlButton } from './ControlButton';

type Props = {
  camera: MapCamera;
  gap: number;
  /** Puts the close button beside the zoom, because the column has no room below. */
  isTooShort: boolean;
};

export const MapZoomPanel = ({ camera, gap, isTooShort }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const hasHistory = useAppSelector(isInThePast);
  // The row has a gap of its own because the column's gap is already 0 whenever isTooShort is
  // true. Its reversed direction keeps the zoom at the edge and puts the close button to its left.
  return (
    <View style={[styles.panel, isTooShort ? styles.row : { gap }]}>
      <View>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('button.zoomIn')}
          activeOpacity={0.6}
          style={styles.upperReach}
          onPress={() => dispatch(zoomBy(1, camera))}
        >
          <View style={[styles.button, styles.upper]}>
            <Text style={styles.sign}>+</Text>
          </View>
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('button.zoomOut')}
          activeOpacity={0.6}
          style={styles.lowerReach}
          onPress={() => dispatch(zoomBy(-1, camera))}
        >
          <View style={[styles.button, styles.lower]}>
            <Text style={styles.sign}>–</Text>
          </View>
        </TouchableOpacity>
      </View>
      {hasHistory && (
        <ControlButton
          isLit
          label={t('button.close')}
          icon="close"
          onPress={BottomPanelHistoryManager.close}
        />
      )}
    </View>
  );
};

const CORNER = 10;

/**
 * Each negative margin cancels the padding next to it: a button of 40 takes touches over a height
 * of 48 but still counts as 40 in the layout. Both together make 80, the ZOOM_HEIGHT that
 * useColumn reckons with, so the two must change together.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'flex-end' },
  row: { flexDirection: 'row-reverse', gap: 15 },
  // Fingers in gloves reach beside the buttons.
  upperReach: { paddingTop: 8, paddingHorizontal: 5, marginTop: -8 },
  lowerReach: { paddingBottom: 8, paddingHorizontal: 5, marginBottom: -8 },
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brown,
  },
  upper: { borderTopLeftRadius: CORNER, borderTopRightRadius: CORNER },
  lower: { borderBottomLeftRadius: CORNER, borderBottomRightRadius: CORNER },
  sign: { fontFamily: 'Roboto-Medium', fontSize: 26, lineHeight: 32, color: colors.white },
});
