import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../../resources/colors';
import { Button } from '../Button';

/** A form's main button, large enough for gloves. */
export const BigButton = ({ style, ...rest }: ComponentProps<typeof Button>) => (
  <Button {...rest} style={[styles.button, style]} />
);

/** A red button that deletes something, or leaves a group or team. */
export const EndButton = ({ style, ...rest }: ComponentProps<typeof Button>) => (
  <Button {...rest} style={[styles.end, style]} textStyle={{ color: colors.red }} />
);

const styles = StyleSheet.create({
  button: { minHeight: 58, borderRadius: 29 },
  end: { backgroundColor: colors.white },
});
