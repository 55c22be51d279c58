/*
 * Draws a row of tabs with equal widths, each with a picture, a label and perhaps a badge. It
 * keeps no state: the caller marks the active tab through `isActive` and changes it in `onPress`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { FittedText } from './FittedText';
import { Text } from './Text';

type BottomNavigationItem = {
  /**
   * Gets its size and colour from `Item`, so the picture always has the colour of the label below
   * it.
   */
  image: (options: { width: number; height: number; color: string }) => ReactNode;
  label: string;
  onPress: () => void;
  isActive?: boolean;
  /**
   * Undefined, 0 and an empty text show no badge. The text "0" does show one.
   */
  badges?: number | string;
};

type Props = { data: BottomNavigationItem[]; containerStyle?: StyleProp<ViewStyle> };

const Item = ({ image, label, onPress, isActive, badges }: BottomNavigationItem) => {
  const color = isActive ? colors.yelow : colors.textLight;
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      aria-selected={isActive ?? false}
      style={styles.item}
      onPress={onPress}
    >
      <View style={styles.picture}>
        {image({ width: 25, height: 25, color })}
        {badges ? (
          <View style={styles.badge}>
            <Text style={styles.count}>{badges}</Text>
          </View>
        ) : null}
      </View>
      <FittedText style={[styles.label, { color }]}>{label}</FittedText>
    </TouchableOpacity>
  );
};

/**
 * The label is also the React key, so no two items of a row may share one. An item whose label
 * changes is mounted anew.
 */
export const BottomNavigation = ({ data, containerStyle }: Props) => (
  <View accessibilityRole="tablist" style={[styles.row, containerStyle]}>
    {data.map(item => (
      <Item key={item.label} {...item} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: colors.white },
  item: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 56,
    gap: 3,
    paddingHorizontal: 2,
    paddingVertical: 5,
  },
  picture: { width: 25, height: 25 },
  badge: {
    position: 'absolute',
    top: -10,
    right: -10,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 3,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.yelow,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontFamily: 'Roboto-Bold', color: colors.white, fontSize: 11 },
  label: { fontFamily: 'Roboto-Medium', fontSize: 13 },
});
