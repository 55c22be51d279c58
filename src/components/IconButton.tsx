/*
 * Draws a pill-shaped button with an icon in a yellow circle and a title beside it. The whole pill
 * takes the press, and `disabled` both blocks it and fades the parts. The caller's styles come
 * last in their lists, so they win over the defaults and over the fading.
 */
import type { ImageProps } from 'expo-image';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { Picture } from '../resources/images/Picture';
import { ShadowWrapper } from './ShadowWrapper';
import { Text } from './Text';

type Props = {
  title: string;
  iconSource: ImageProps['source'];
  onPress: () => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
};

export const IconButton = ({
  title,
  iconSource,
  onPress,
  disabled = false,
  containerStyle,
  iconContainerStyle,
  textContainerStyle,
}: Props) => {
  // False when enabled, which style lists ignore. Opacities of nested views multiply, so inside a
  // pill at 0.6 the circle and the title come out at 0.36.
  const faded = disabled && { opacity: 0.6 };
  return (
    <Pressable accessibilityRole="button" disabled={disabled} onPress={onPress}>
      <ShadowWrapper viewStyle={[styles.pill, faded, containerStyle]}>
        <View style={[styles.holder, faded, iconContainerStyle]}>
          <Picture source={iconSource} contentFit="contain" style={styles.icon} />
        </View>
        <View style={[styles.text, faded, textContainerStyle]}>
          <Text style={styles.title}>{title}</Text>
        </View>
      </ShadowWrapper>
    </Pressable>
  );
};

/**
 * The radii are half of the heights: 28.8 of 57.6 for the pill, 20.5 of 41 for the circle.
 * `flexShrink` lets a long title wrap inside the pill, which then grows beyond its minimum height.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 57.6,
    padding: 8,
    borderRadius: 28.8,
    backgroundColor: colors.white,
  },
  holder: {
    width: 41,
    height: 41,
    borderRadius: 20.5,
    backgroundColor: colors.yelow,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 20, height: 20 },
  text: { flexShrink: 1, marginHorizontal: 15 },
  title: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
