import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useAppSelector } from '../../store/hooks';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import type { MapRegion } from '../records';

const METRES_IN_DEGREE = 111_320;
/** Points. */
const LONGEST = 90;

const metresInPoint = ({ latitude, longitudeDelta }: MapRegion, width: number) =>
  (longitudeDelta * METRES_IN_DEGREE * Math.cos((latitude * Math.PI) / 180)) / width;

/** The longest of 1, 2, 5, 10, 20 … metres that is no longer than that. */
const roundLength = (metres: number) => {
  const power = 10 ** Math.floor(Math.log10(metres));
  const digit = [5, 2, 1].find(candidate => candidate * power <= metres) ?? 1;
  return digit * power;
};

const textOf = (metres: number) => (metres < 1000 ? `${metres} m` : `${metres / 1000} km`);

/** How long a way on the map is. */
export const ScaleBar = () => {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const region = useAppSelector(state => state.mapReducer.region);
  const isLight = useAppSelector(({ mapReducer: { mapType } }) =>
    ['standard', 'terrain'].includes(mapType),
  );
  const perPoint = metresInPoint(region, width);
  const metres = Math.max(1, roundLength(perPoint * LONGEST));
  const [ink, halo] = isLight ? [colors.brown, colors.white] : [colors.white, colors.black];
  return (
    <View style={[styles.place, { bottom: bottom + NAVIGATION_BOTTOM_TABS_HEIGHT + 20 }]}>
      <Text style={[styles.text, { color: ink, textShadowColor: halo }]}>{textOf(metres)}</Text>
      <View
        style={[
          styles.bar,
          { width: metres / perPoint, borderColor: ink, boxShadow: `0 1px 2px ${halo}` },
        ]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, alignItems: 'center', pointerEvents: 'none' },
  text: { fontFamily: 'Roboto-Bold', fontSize: 12, textShadowRadius: 3 },
  bar: { height: 6, borderWidth: 2, borderTopWidth: 0 },
});
