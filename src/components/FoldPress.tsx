import { Pressable, StyleSheet } from 'react-native';

type Props = { label?: string; isOpen: boolean; onPress: () => void };

/**
 * Lies under the content of a band that folds something in and out, so that the whole band takes the
 * press although it may hold another button.
 */
export const FoldPress = ({ label, isOpen, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-expanded={isOpen}
    style={[StyleSheet.absoluteFill, { borderRadius: 10 }]}
    onPress={onPress}
  />
);
