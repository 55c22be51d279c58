/*
 * Lays out a picture on the left and a column of texts on the right, from its props alone. The
 * column takes the width that the picture leaves, so long texts wrap inside the card.
 */
import { StyleSheet, View } from 'react-native';
import type { ImageSource } from '../../components/Participant';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';

/**
 * Each of the `lines` is its own React key, so they must differ from one another. `isRound` also
 * makes the picture fill its frame and lose its edges, where others are shown whole.
 */
type Props = { source: ImageSource; title: string; lines: string[]; isRound?: boolean };

/** A tracker's picture and name, with more lines below the name. */
export const PictureCard = ({ source, title, lines, isRound }: Props) => (
  <View style={styles.card}>
    <Picture
      source={source}
      contentFit={isRound ? 'cover' : 'contain'}
      style={[styles.picture, isRound && styles.round]}
    />
    <View style={styles.lines}>
      <Text style={styles.title}>{title}</Text>
      {lines.map(line => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </View>
  </View>
);

/**
 * The radius of `round` is half the picture's 72, which makes a circle; change both together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  picture: { width: 72, height: 72 },
  round: { borderRadius: 36 },
  lines: { flex: 1, gap: 2 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown },
  line: { fontSize: 15, color: colors.black },
});
