/*
 * Draws one marker for a whole group of heads: a label made from the first member's name and the
 * number of the others, above a pin whose tip touches the group's centre. The label text also goes
 * to the picture hook, whose load handler is passed down to the image in the pin while the rest of
 * its result goes to the marker. A press hands the whole group back to the owner, which decides
 * what happens.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Marker, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { toWords } from '../../resources/utils/numbers';
import type { Cluster } from './clusters';
import { MARKER_ORDER } from './records';

/**
 * Both the box and the centre offset use this number: with 100 the view's centre lies 50 points
 * above the coordinate, which puts the bottom edge on it.
 */
const HEIGHT = 100;

/** In English in every language, because `toWords` writes numbers in English only. */
const labelOf = ({ members: [first, ...others] }: Cluster) => {
  // Without a name on the first member the label is empty and no text is drawn. Four members give
  // "Dog 1 and three more", since the first isn't counted again.
  const name = first.properties.device?.name;
  return name ? `${name} and ${toWords(others.length)} more` : '';
};

export const ClusterPin = ({ onLoad }: { onLoad?: () => void }) => (
  <View style={styles.whole}>
    <View style={styles.pin}>
      <View style={styles.window}>
        <Picture source={pictures.HuntingTeam} onLoad={onLoad} style={styles.team} />
      </View>
    </View>
    <View style={styles.tip} />
  </View>
);

type Props = { cluster: Cluster; onPress: (cluster: Cluster) => void };

/** The marker of a group: several heads that are too close together to be drawn one by one. */
export const ClusteredMarker = ({ cluster, onPress }: Props) => {
  const label = labelOf(cluster);
  const { onLoad, ...picture } = useMarkerPicture(label);
  return (
    <Marker
      coordinate={cluster.center}
      anchor={{ x: 0.5, y: 1 }}
      centerOffset={{ x: 0, y: -HEIGHT / 2 }}
      zIndex={MARKER_ORDER.cluster}
      accessibilityLabel={label}
      onPress={event => {
        // Ends the event here, so that handlers further out don't take the same press as theirs.
        event.stopPropagation();
        onPress(cluster);
      }}
      {...picture}
    >
      <View style={styles.box}>
        {label !== '' && (
          <Text numberOfLines={2} style={styles.label}>
            {label}
          </Text>
        )}
        <ClusterPin onLoad={onLoad} />
      </View>
    </Marker>
  );
};

const styles = StyleSheet.create({
  box: { width: 110, height: HEIGHT, alignItems: 'center', justifyContent: 'flex-end' },
  label: {
    marginBottom: 3,
    paddingHorizontal: 5,
    paddingVertical: 2,
    borderRadius: 5,
    overflow: 'hidden',
    textAlign: 'center',
    fontFamily: 'Roboto-Bold',
    fontSize: 11,
    lineHeight: 14,
    color: colors.brown,
    backgroundColor: colors.white,
  },
  whole: { alignItems: 'center' },
  pin: {
    width: 52,
    height: 52,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  window: {
    width: 39,
    height: 39,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  team: { flex: 1 },
  tip: {
    width: 0,
    height: 0,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderTopWidth: 9,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
    borderTopColor: colors.yelow,
  },
});
