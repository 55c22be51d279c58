import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../Button';

/** What a form is for: large enough for gloves. */
export const BigButton = ({ style, ...rest }: ComponentProps<typeof Button>) => (
  <Button {...rest} style={[styles.button, style]} />
);

const styles = StyleSheet.create({ button: { minHeight: 58, borderRadius: 29 } });
