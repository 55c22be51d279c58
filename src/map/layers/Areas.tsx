import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDogGeofences } from '../../annotations/actions';
import type { AreaShape, GeofenceShape, SubAreaShape } from '../../annotations/records';
import {
  editedId$,
  editingSubAreas$,
  filteredDogGeofences$,
  filteredGeofences$,
} from '../../annotations/selectors';
import { Text } from '../../components/Text';
import { useReadAgain } from '../../components/useReadAgain';
import { Marker, Polygon, useMarkerPicture } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { getCenterOfPolygon } from '../../resources/utils/geometry';
import { hexToRgba } from '../../resources/utils/numbers';
import type { GeofencesHeight } from '../../settings/records';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { mapFilterValues as layer } from '../records';
import { mapFilters$ } from '../selectors';

/** Areas lie above all trails. */
const ORDER = 10000;
const DASHES = [10, 5];

type AreaProps = { area: AreaShape; width: number; fill?: number };

/** A filled area has a dashed edge. */
const Area = ({ area: { coordinates, itemBackgroundColor }, width, fill = 0 }: AreaProps) =>
  coordinates.length > 2 && (
    <Polygon
      coordinates={coordinates}
      strokeColor={itemBackgroundColor}
      strokeWidth={width}
      fillColor={hexToRgba(itemBackgroundColor, fill)}
      lineDashPattern={fill > 0 ? DASHES : undefined}
      zIndex={ORDER}
    />
  );

/** The line widths inside a ground that is being redrawn. */
const aroundEdited = { forbiddenArea: 2, subArea: platformName() === 'ios' ? 2 : 4 };

type SubAreasProps = Pick<GeofenceShape, 'subAreas'> & { widths?: Partial<GeofencesHeight> };

const SubAreas = ({ subAreas = [], widths }: SubAreasProps) => {
  const layers = useAppSelector(mapFilters$);
  const editedId = useAppSelector(editedId$);
  const shown = (type: string) =>
    layers.includes(type)
      ? subAreas.filter(area => area.type === type && area.id !== editedId)
      : [];
  return (
    <>
      {shown(layer.forbiddenAreas).map(area => (
        <Area key={area.id} area={area} width={widths?.forbiddenArea ?? 2} fill={0.5} />
      ))}
      {shown(layer.subAreas).map(area => (
        <Area key={area.id} area={area} width={widths?.subArea ?? 4} />
      ))}
    </>
  );
};

/** The hunting grounds with the forbidden areas and the sub-areas in them. */
export const HuntingGrounds = () => {
  const hasOutlines = useAppSelector(state => mapFilters$(state).includes(layer.huntingGrounds));
  const widths = useAppSelector(state => state.settingsReducer.geofencesHeight);
  const grounds = useAppSelector(filteredGeofences$);
  const edited = useAppSelector(editingSubAreas$);
  return (
    <>
      {hasOutlines &&
        grounds.map(ground => (
          <Area key={ground.id} area={ground} width={widths?.huntingGround ?? 4} />
        ))}
      {grounds.map(({ id, subAreas }) => (
        <SubAreas key={id} subAreas={subAreas} widths={widths} />
      ))}
      {edited.map(({ id, subAreas }) => (
        <SubAreas key={id} subAreas={subAreas} widths={aroundEdited} />
      ))}
    </>
  );
};

/** The geofences of the user's dogs, which tell when a dog leaves or comes. */
export const DogGeofences = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getDogGeofences());
  }, [dispatch]);
  useReadAgain('getDogGeofences', () => dispatch(getDogGeofences()));
  const width = useAppSelector(state => state.settingsReducer.geofencesHeight?.geofence);
  return useAppSelector(filteredDogGeofences$).map(area => (
    <Area key={area.id} area={area} width={width ?? 2} fill={0.15} />
  ));
};

/**
 * Offsets in points of the dark copies behind a white text. The copies stand in for an edge, which
 * phones can't draw around letters.
 */
const EDGES = [
  { left: -1, top: -1 },
  { left: 1, top: -1 },
  { left: -1, top: 1 },
  { left: 1, top: 1 },
];

/** A white name with a dark edge, readable on snow and on a pale map. */
const EdgedName = ({ children }: { children: string }) => (
  <>
    {EDGES.map(({ left, top }) => (
      <Text
        key={`${left} ${top}`}
        aria-hidden
        numberOfLines={2}
        style={[styles.name, styles.edge, { left, top, right: -left }]}
      >
        {children}
      </Text>
    ))}
    <Text numberOfLines={2} style={styles.name}>
      {children}
    </Text>
  </>
);

const SubAreaName = ({ area: { name, coordinates } }: { area: SubAreaShape }) => {
  const { onLoad, ...picture } = useMarkerPicture(name);
  return (
    <Marker coordinate={getCenterOfPolygon(coordinates)} {...picture}>
      <View onLayout={onLoad}>
        <EdgedName>{name}</EdgedName>
      </View>
    </Marker>
  );
};

const widthOf = ({ coordinates }: SubAreaShape) => {
  const longitudes = coordinates.map(({ longitude }) => longitude);
  return Math.max(...longitudes) - Math.min(...longitudes);
};

/** The names of the sub-areas that take more than a third of the map's width. */
export const SubAreaNames = () => {
  const visible = useAppSelector(state => state.mapReducer.region?.longitudeDelta);
  return useAppSelector(filteredGeofences$)
    .flatMap(({ subAreas = [] }) => subAreas)
    .filter(area => area.type !== layer.forbiddenAreas && area.coordinates.length > 2)
    .filter(area => visible > 0 && widthOf(area) > visible / 3)
    .map(area => <SubAreaName key={area.id} area={area} />);
};

const styles = StyleSheet.create({
  name: {
    fontFamily: 'Roboto-Medium',
    fontSize: 14,
    color: colors.white,
    padding: 4,
    maxWidth: 160,
    textAlign: 'center',
  },
  // The dark copies have a little more room than the white text: a phone that rounds widths would
  // otherwise break their lines elsewhere.
  edge: { position: 'absolute', paddingHorizontal: 3.5, color: colors.black },
});
