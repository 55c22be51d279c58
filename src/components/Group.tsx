/*
 * Draws a group of people as a row: a picture, the name, and below it the members' names or a
 * substitute text. The names are joined into one string, and whether that string is empty decides
 * the wording, style and line count of the second text. The row reacts to presses only if it gets
 * a handler.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { Picture } from '../resources/images/Picture';
import { pictures } from '../resources/images/pictures';
import { type ImageSource, isRemote } from './Participant';
import { RowPress } from './RowPress';
import { Text } from './Text';

type Props = {
  name: string;
  /** The members' names. */
  data?: string[];
  /**
   * Stands in for the names when there are none. The default is a single space, so that the text
   * still takes up a line.
   */
  emptyText?: string;
  imageSource?: ImageSource;
  /**
   * Without it the row is disabled and is not announced as a button.
   */
  onPress?: () => void;
  /**
   * Goes to the outer view and to the pressable card, since both have a white background: a corner
   * radius on one alone would leave the other's square corners in sight.
   */
  style?: StyleProp<ViewStyle>;
};

export const Group = ({ name, data = [], emptyText = ' ', imageSource, onPress, style }: Props) => {
  const { t } = useTranslation();
  // `['Ann', 'Bo']` gives "Ann, Bo"; an empty list gives an empty string, which counts as false
  // below.
  const members = data.join(', ');
  return (
    <View style={[styles.row, style]}>
      <RowPress
        accessibilityRole={onPress && 'button'}
        disabled={!onPress}
        style={[styles.card, style]}
        onPress={onPress}
      >
        <Picture
          source={imageSource || pictures.HuntingTeam}
          style={[styles.picture, isRemote(imageSource) && { borderRadius: 25 }]}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={members ? 1 : 2} style={members ? styles.members : styles.empty}>
            {members ? `${t('members')}: ${members}` : emptyText}
          </Text>
        </View>
      </RowPress>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: colors.white },
  card: { flex: 1, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.white },
  picture: { width: 50, height: 50, margin: 20 },
  texts: { flex: 1, gap: 4, paddingVertical: 12, paddingRight: 15 },
  name: { fontFamily: 'Roboto-Medium', fontSize: 18, color: colors.brown },
  members: { fontSize: 15, color: colors.brown },
  empty: { fontFamily: 'Roboto-Italic', fontSize: 15, color: colors.textLight },
});
