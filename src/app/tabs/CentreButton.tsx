import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { useCenterMenu } from '../../map/centreMenu';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { clearWayForMenu, undoCorner } from './centrePress';
import { UndoArrow } from './UndoArrow';

/** Opens the centre menu; while an outline is drawn it takes back the last corner. */
export const CentreButton = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { menuStatus, setMenuStatus } = useCenterMenu();
  const isDrawing = useAppSelector(({ userReducer }) => userReducer.editingGeoFenceStatus);

  const press = () => {
    if (isDrawing) {
      dispatch(undoCorner());
    } else {
      dispatch(clearWayForMenu());
      setMenuStatus(!menuStatus);
    }
    if (!menuStatus) dispatch(logAction({ activityId: activity.centreMenuOpened }));
  };

  const Face = menuStatus ? images.Cross : images.LogoWhite;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t(menuStatus ? 'button.close' : 'button.open')}
      testID="centre-button"
      activeOpacity={0.8}
      style={styles.column}
      onPress={press}
    >
      <View style={styles.circle}>
        {isDrawing ? <UndoArrow /> : <Face width={40} height={40} color={colors.white} />}
      </View>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  column: { flex: 1, height: '100%', alignItems: 'center' },
  circle: {
    width: 60,
    height: 60,
    borderRadius: 30,
    marginTop: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
});
