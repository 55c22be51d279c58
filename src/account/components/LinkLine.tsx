import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkText } from '../../components/form/LinkText';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type Props = ComponentProps<typeof LinkText> & { question: string; questionColor?: string };

/** A question and the link that answers it, which takes a line of its own on a narrow phone. */
export const LinkLine = ({ question, questionColor = colors.brown, ...link }: Props) => (
  <View style={styles.line}>
    <Text style={[styles.question, { color: questionColor }]}>{question}</Text>
    <LinkText {...link} />
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
  },
  question: { fontSize: 16, textAlign: 'center' },
});
