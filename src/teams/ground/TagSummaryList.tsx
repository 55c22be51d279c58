/*
 * Counts tags by type and shows the result as a scrolling list, with one row for each type that
 * occurs. The counts are worked out anew at each render, and further scroll view props are passed
 * on to the ScrollView.
 */
import {
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { isTagType, tagTypes, textOfType } from '../../annotations/tagTypes';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';

type Tag = { type: string };

type Props = ScrollViewProps & { data?: Tag[] };

/**
 * A Map keeps the order of first appearance, so the rows follow the data: the types a, b, a give
 * [a, 2] and [b, 1].
 */
const countTypes = (tags: Tag[]) => {
  const counts = new Map<string, number>();
  for (const { type } of tags) counts.set(type, (counts.get(type) ?? 0) + 1);
  return [...counts];
};

const Row = ({ type, count }: { type: string; count: number }) => {
  const { t } = useTranslation();
  // False for an unknown type, whose row then shows its count without an icon.
  const Icon = isTagType(type) && images[tagTypes[type].filterIcon];
  return (
    <View accessible accessibilityLabel={`${t(textOfType(type))}: ${count}`} style={styles.row}>
      {Icon && <Icon width={42} height={42} color={colors.yelow} />}
      <Text style={styles.count}>{`x ${count}`}</Text>
    </View>
  );
};

/** Lists how many tags there are of each type. */
export const TagSummaryList = ({ data = [], style, ...scroll }: Props) => {
  // Limits the list to half the window, unless the caller's style, which comes last, sets another
  // height.
  const { height } = useWindowDimensions();
  return (
    <ScrollView
      nestedScrollEnabled
      {...scroll}
      style={[styles.list, { maxHeight: height / 2 }, style]}
    >
      {countTypes(data).map(([type, count]) => (
        <Row key={type} type={type} count={count} />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { marginTop: 35, flexGrow: 0 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  count: { minWidth: 44, fontSize: 18, color: colors.brown },
});
