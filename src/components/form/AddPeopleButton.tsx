/*
 * Draws a form's big button with a contact icon beside its text and hands the remaining button
 * props on to BigButton.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { Text } from '../Text';
import { BigButton } from './BigButton';

/**
 * The content must be a plain string, because it also serves as the accessibility label.
 */
type Props = Omit<ComponentProps<typeof BigButton>, 'children' | 'loading'> & { children: string };

/** Leads to the people who can be added. */
export const AddPeopleButton = ({ children, ...button }: Props) => {
  // Icon and text share one colour: colors.yelow on a bordered button, white otherwise, also when
  // no buttonStyle is given.
  const color = button.buttonStyle === 'bordered' ? colors.yelow : colors.white;
  return (
    <BigButton accessibilityLabel={children} {...button}>
      <View style={styles.content}>
        <images.AddContact width={24} height={24} color={color} />
        <Text style={[styles.label, { color }]}>{children}</Text>
      </View>
    </BigButton>
  );
};

const styles = StyleSheet.create({
  content: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 10 },
  label: { flexShrink: 1, fontFamily: 'Roboto-Medium', fontSize: 17 },
});
