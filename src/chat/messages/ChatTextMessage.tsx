/*
 * Shows a text message in a bubble, with the links in it underlined and ready to be pressed.
 */
import { StyleSheet } from 'react-native';
import { followLink } from '../../components/followLink';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Bubble, type MessageProps } from './Bubble';
import { beginningOf, splitLinks } from './links';

const LinkedText = ({ children }: { children: string }) =>
  splitLinks(children).map((part, index) =>
    index % 2 ? (
      <Text
        // biome-ignore lint/suspicious/noArrayIndexKey: a message never changes its words
        key={index}
        accessibilityRole="link"
        style={styles.link}
        onPress={() => followLink({ type: 'url', value: part.replace(/^www\./i, 'https://$&') })}
      >
        {part}
      </Text>
    ) : (
      part
    ),
  );

export const ChatTextMessage = (props: MessageProps) => {
  const { item, isMyMessage } = props;
  const color = isMyMessage ? colors.white : colors.brown;
  return (
    <Bubble {...props} style={styles.bubble}>
      <Text style={[styles.text, { color }]}>
        <LinkedText>{beginningOf(item.message)}</LinkedText>
      </Text>
    </Bubble>
  );
};

const styles = StyleSheet.create({
  bubble: { width: '80%' },
  text: { fontSize: 16, lineHeight: 22 },
  link: { color: colors.lightBlue, textDecorationLine: 'underline' },
});
