/*
 * Draws each entry of the tables `colors`, `images` and `pictures` together with its key. The
 * tables are read with `Object.entries`, so a new entry appears here without a change to this
 * code. Colours show their key as text, while drawings and pictures carry it only as an
 * accessibility label.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { Sample, Section } from './Section';

/**
 * The values differ in kind: a colour goes into a style, an entry of `images` is itself a
 * component, and an entry of `pictures` is a source for `Picture`. `Drawing` needs its capital
 * letter, as JSX takes a lower-case tag for a built-in element.
 */
export const Palette = () => (
  <Section title="Colours and symbols">
    <Sample name="colors">
      <View style={styles.grid}>
        {Object.entries(colors).map(([name, backgroundColor]) => (
          <View key={name} style={styles.cell}>
            <View style={[styles.swatch, { backgroundColor }]} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    </Sample>
    <Sample name="images">
      <View style={[styles.grid, styles.dark]}>
        {Object.entries(images).map(([name, Drawing]) => (
          <View key={name} accessibilityLabel={name} style={styles.symbol}>
            <Drawing width={30} height={30} />
          </View>
        ))}
      </View>
    </Sample>
    <Sample name="pictures">
      <View style={[styles.grid, styles.dark]}>
        {Object.entries(pictures).map(([name, source]) => (
          <Picture
            key={name}
            accessibilityLabel={name}
            source={source}
            contentFit="contain"
            style={styles.picture}
          />
        ))}
      </View>
    </Sample>
  </Section>
);

/**
 * The fixed widths keep wrapped rows in columns: four cells take 4 × 80 + 3 × 8 = 344. The border
 * keeps a swatch visible when its colour is that of the ground.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: 80, gap: 3 },
  swatch: { height: 40, borderRadius: 8, borderWidth: 1, borderColor: colors.lightGrey3 },
  name: { fontSize: 11, color: colors.textLight },
  // A ground on which bright and dark drawings both show.
  dark: { backgroundColor: '#7d6f69', borderRadius: 12, padding: 12 },
  picture: { width: 58, height: 58 },
  symbol: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
