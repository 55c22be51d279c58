/*
 * Shows the stored areas of the current geofence mode and opens the pressed one in the
 * `CreateGeofence` screen. The mode in the store picks the selector that feeds the rows, the read
 * named to `List`, the texts, and whether the button for a new area appears. Rows come from the
 * store, not from what `getAreas` returns. The screen itself only remembers the area opened last,
 * whose corners go along to the map on leaving.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { activity } from '../../../api/activities';
import { logAction } from '../../../api/log';
import { BigButton } from '../../../components/form/BigButton';
import { List } from '../../../components/List';
import { ScreenFrame } from '../../../components/ScreenFrame';
import { band } from '../../../components/SettingBand';
import { ShadowWrapper } from '../../../components/ShadowWrapper';
import { Text } from '../../../components/Text';
import { colors } from '../../../resources/colors';
import { useTranslation } from '../../../resources/i18n';
import { isHexColor } from '../../../resources/utils/numbers';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { GeofenceRecord } from '../../records';
import { GEO_MODES } from '../../records';
import { rawDogGeofences$, rawGeofences$ } from '../../selectors';
import { getAreas } from '../actions';
import type { Subject } from '../areaForm';
import { startOutline, subjectOf } from '../outline';

type RowProps = { area: GeofenceRecord; onPress: () => void };

const AreaRow = ({ area: { name, attributes }, onPress }: RowProps) => {
  // A missing colour, or one that is no hex colour such as "pink", gives way to the light red, so
  // the dot is filled in either case.
  const backgroundColor = isHexColor(attributes?.color) ? attributes.color : colors.redLight;
  return (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={name} onPress={onPress}>
      <ShadowWrapper viewStyle={[band.row, styles.row]}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={[styles.dot, { backgroundColor }]} />
      </ShadowWrapper>
    </TouchableOpacity>
  );
};

/** The user's hunting grounds, or his dogs' geofences. */
const GeofenceList = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const mode = useAppSelector(state => state.userReducer.geofenceMode);
  const teamId = useAppSelector(state => state.teamReducer.activeTeam);
  /** The area that was opened last. The map moves there when the user leaves the list. */
  const [lastOpened, setLastOpened] = useState<Subject>();
  const isForDogs = mode === GEO_MODES.geofence;
  // These raw lists still hold the area whose outline is being changed; the filtered selectors
  // would drop it from the list.
  const areas = useAppSelector(isForDogs ? rawDogGeofences$ : rawGeofences$);
  // Loads on the first showing and again when the mode changes, as the two modes read different
  // lists.
  useEffect(() => {
    dispatch(getAreas(mode));
  }, [dispatch, mode]);

  const open = (area: GeofenceRecord) => {
    // One subject serves both the route and `lastOpened`. Its corners are those of the moment of
    // the press.
    const subject = subjectOf(area, { mode, teamId });
    setLastOpened(subject);
    navigate('CreateGeofence', { area: subject });
  };
  // Reached only from the list header, which is left out for dog geofences. The outline is started
  // before the map opens, so the map finds it in the store.
  const create = () => {
    const payload = JSON.stringify({ type: 'Hunting Ground' });
    dispatch(logAction({ activityId: activity.areaCreated, payload }));
    dispatch(startOutline());
    navigate('Map');
  };
  // If no area was opened, `lastOpened` is undefined and the map opens without parameters.
  const leave = () =>
    navigate('Map', lastOpened && { geofenceForRedirect: lastOpened.outline.coordinates });

  return (
    <ScreenFrame bgFill title={t(`${mode}.title`)} onBack={leave}>
      <List
        data={areas}
        contentContainerStyle={styles.list}
        load={() => dispatch(getAreas(mode))}
        read={isForDogs ? 'getDogGeofences' : 'getGeofences'}
        emptyText={t(`${mode}.emptyList`)}
        ListHeaderComponent={
          isForDogs ? undefined : (
            <BigButton style={{ marginBottom: 12 }} onPress={create}>
              {t('huntingGround.createTitle')}
            </BigButton>
          )
        }
        renderItem={({ item }) => <AreaRow area={item} onPress={() => open(item)} />}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 20, gap: 8 },
  row: { minHeight: 62 },
  name: { maxWidth: '70%', fontSize: 19, color: colors.brown },
  dot: { width: 28, height: 28, borderRadius: 14, borderWidth: 2, borderColor: colors.lightGrey3 },
});

export default GeofenceList;
