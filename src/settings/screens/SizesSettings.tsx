/*
 * Lets the user set how large markers are and how thick trails and area outlines are drawn on the
 * map. Three constant tables describe the kinds, and the sliders built from them read the settings
 * slice and dispatch the matching resize action. Markers get one drop-down each, while trails and
 * areas share a drop-down per group. When such a group opens, it reports its place after the
 * layout, and the screen scrolls there through a ref to the list.
 */
import { type ReactNode, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { DropComponent } from '../../components/DropComponent';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import type { SymbolProps } from '../../resources/images/symbol';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { resizeArea, resizeMarker, resizeTrail } from '../actions';
import { SettingsScreen } from '../components/SettingsScreen';
import { SizeSlider } from '../components/SizeSlider';
import type { GeofencesHeight, MarkersSize, TrailsHeight } from '../records';

/**
 * `Kind` ties a row to the keys of one settings record, so a table can't name a kind for which no
 * size is stored.
 */
type Row<Kind> = { kind: Kind; label: TextKey; icon: (props: SymbolProps) => ReactNode };

const markers: Row<keyof MarkersSize>[] = [
  { kind: 'tag', label: 'appSettings.tagSize', icon: images.TagMarkerOrange },
  { kind: 'device', label: 'appSettings.dogPinSize', icon: images.FootprintOrange },
  { kind: 'vehicle', label: 'appSettings.vehiclePinSize', icon: images.CarWhite },
  { kind: 'hunter', label: 'appSettings.hunterPinSize', icon: images.HunterOrange },
];

/**
 * All four share one icon; only the label tells them apart.
 */
const trails: Row<keyof TrailsHeight>[] = [
  { kind: 'user', label: 'appSettings.user', icon: images.TrailOrange },
  { kind: 'hunter', label: 'appSettings.hunters', icon: images.TrailOrange },
  { kind: 'device', label: 'appSettings.dogs', icon: images.TrailOrange },
  { kind: 'vehicle', label: 'mapFilter.vehicles', icon: images.TrailOrange },
];

const areas: Row<keyof GeofencesHeight>[] = [
  { kind: 'huntingGround', label: 'huntingGround.grounds', icon: images.HuntingGroundOrange },
  {
    kind: 'forbiddenArea',
    label: 'huntingGround.sub.forbiddenAreas',
    icon: images.ForbiddenOrange,
  },
  { kind: 'subArea', label: 'huntingGround.sub.subAreas', icon: images.SubAreaOrange },
  { kind: 'geofence', label: 'geofence.geofences', icon: images.GeofenceWhite },
];

/**
 * `Kind` is inferred from the rows and the widths together, so both must speak of the same kinds
 * and `onChange` gets no others.
 */
type LinesProps<Kind extends string> = {
  title: TextKey;
  rows: Row<Kind>[];
  widths: Record<Kind, number>;
  onChange: (kind: Kind, width: number) => void;
  /** Called with the section's place in the list, once its rows are there to scroll to. */
  onOpen: (y: number) => void;
};

const LineWidths = <Kind extends string>(props: LinesProps<Kind>) => {
  const { title, rows, widths, onChange, onOpen } = props;
  const { t } = useTranslation();
  // True between the user opening the section and the layout that follows. A ref suits it, because
  // setting it must not cause a redraw and the layout event has to read the latest value.
  const isOpening = useRef(false);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        // Layout events also come on the first drawing, on closing and when a section above grows.
        // The flag lets only the one after an opening scroll the list.
        if (isOpening.current) onOpen(nativeEvent.layout.y);
        // Cleared after each layout, so one opening scrolls at most once and later shifts leave
        // the user's scroll position alone.
        isOpening.current = false;
      }}
    >
      <DropComponent
        label={t(title)}
        onChange={isOpen => {
          // Scrolling right here would be too early: the rows have not been laid out, and the list
          // may still be too short to scroll that far. Closing sets the flag to false, so it never
          // scrolls.
          isOpening.current = isOpen;
        }}
      >
        <View style={styles.content}>
          {rows.map(({ kind, label, icon }) => (
            <View key={kind}>
              <Text style={styles.label}>{t(label)}</Text>
              <SizeSlider
                isLine
                label={t(label)}
                icon={icon}
                from={1}
                to={7}
                value={widths[kind]}
                onChange={width => onChange(kind, width)}
              />
            </View>
          ))}
        </View>
      </DropComponent>
    </View>
  );
};

const SizesSettings = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The three records match the three tables, and a row's kind is the key into its record.
  const { markersSize, trailsHeight, geofencesHeight } = useAppSelector(
    ({ settingsReducer }) => settingsReducer,
  );
  const list = useRef<ScrollViewInstance>(null);
  // `y` is measured from the section's parent, so it fits as a scroll position only while the
  // sections lie directly in the scrolled content. Before the list is mounted the call does
  // nothing.
  const show = (y: number) => list.current?.scrollTo({ y, animated: true });

  return (
    <SettingsScreen title={t('appSettings.sizesAndHeights')} innerRef={list}>
      {markers.map(({ kind, label, icon }, index) => (
        <DropComponent key={kind} first={index === 0} label={t(label)}>
          <View style={styles.content}>
            <SizeSlider
              label={t(label)}
              icon={icon}
              from={25}
              to={100}
              value={markersSize[kind]}
              onChange={size => dispatch(resizeMarker(kind, size))}
            />
          </View>
        </DropComponent>
      ))}
      <LineWidths
        title="appSettings.trailsHeight"
        rows={trails}
        widths={trailsHeight}
        onChange={(kind, width) => dispatch(resizeTrail(kind, width))}
        onOpen={show}
      />
      <LineWidths
        title="appSettings.geofencesHeight"
        rows={areas}
        widths={geofencesHeight}
        onChange={(kind, width) => dispatch(resizeArea(kind, width))}
        onOpen={show}
      />
    </SettingsScreen>
  );
};

/**
 * `content` is shared by the marker drop-downs and the line groups, so a change here alters both.
 */
const styles = StyleSheet.create({
  content: {
    gap: 10,
    marginTop: 2,
    padding: 8,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  label: { marginLeft: 10, fontSize: 16, color: colors.brown },
});

export default SizesSettings;
