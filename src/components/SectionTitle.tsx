import { StyleSheet, type TextProps } from 'react-native';
import { colors } from '../resources/colors';
import { Text } from './Text';

/** Heading of a part of a screen or sheet. */
export const SectionTitle = ({ style, ...rest }: TextProps) => (
  <Text accessibilityRole="header" {...rest} style={[styles.title, style]} />
);

const styles = StyleSheet.create({
  title: { marginLeft: 4, fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
