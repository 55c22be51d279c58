/*
 * Shows the round button in the middle of the tab bar and decides what a press on it does. Whether
 * an outline is being drawn comes from the store, whether the menu is open from useCenterMenu.
 * Together they choose the action, the spoken label and the picture, and in all three drawing goes
 * before the menu.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { undoCorner } from '../../annotations/areas/outline';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { useCenterMenu } from '../../map/centreMenu/CenterMenuProvider';
import { isDrawing } from '../../map/occupation';
import { closeOnMap } from '../../map/surfaces';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';

const UndoArrow = () => (
  <Svg width={32} height={32} viewBox="0 0 32 32">
    <Path
      d="M13 5 3 14l10 9v-5.5c7 0 11.500 2.500 15 8.500C27.500 17 23 10.800 13 10.200z"
      fill={colors.white}
    />
  </Svg>
);

/** Opens the centre menu; while an outline is drawn it takes back the last corner. */
export const CentreButton = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { menuStatus, setMenuStatus } = useCenterMenu();
  const takesBack = useAppSelector(isDrawing);

  const press = () => {
    if (takesBack) {
      dispatch(undoCorner());
    } else {
      // This runs when the menu closes as well as when it opens, so whatever stood open on the map
      // is gone after either press.
      dispatch(closeOnMap('filter', 'notifications', 'dogDropdown', 'dogList'));
      setMenuStatus(!menuStatus);
    }
    // Here menuStatus is still the value of this render: setMenuStatus asks for a new render and
    // doesn't change the constant. False thus means that the menu was closed before the press.
    if (!menuStatus) dispatch(logAction({ activityId: activity.centreMenuOpened }));
  };

  const name = menuStatus ? 'button.close' : 'button.add';
  const Face = menuStatus ? images.Cross : images.LogoWhite;
  // While drawing, aria-expanded is left undefined, as the button then has nothing to expand.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t(takesBack ? 'button.undo' : name)}
      aria-expanded={takesBack ? undefined : menuStatus}
      testID="centre-button"
      activeOpacity={0.8}
      style={styles.column}
      onPress={press}
    >
      <View style={styles.circle}>
        {takesBack ? <UndoArrow /> : <Face width={40} height={40} color={colors.white} />}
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
