/*
 * Shows the messages from `/reply` in an inverted `FlatList`, as a measure for the app's chat. The
 * component is registered as `list` first, and started under that name once the reply is there.
 */
import { AppRegistry, FlatList, View } from 'react-native';
import { Text } from '../../../src/components/Text';
import { runInPage } from '../../../src/platform/runInPage.web';

type Message = { id: number; message: string };

const renderItem = ({ item }: { item: Message }) => (
  <View style={{ padding: 12, backgroundColor: 'white' }}>
    <Text>{item.message}</Text>
  </View>
);

/** The framework's list with texts in it, and nothing else of the app. */
const BareList = ({ messages }: { messages: Message[] }) => (
  <FlatList
    inverted
    testID="messages"
    data={messages}
    keyExtractor={({ id }) => String(id)}
    contentContainerStyle={{ padding: 14, gap: 10 }}
    renderItem={renderItem}
  />
);

AppRegistry.registerComponent('list', () => BareList);

const start = async () => {
  const { data } = await (await fetch('/reply')).json();
  // Starting only now lets the list mount with all its messages at once.
  runInPage('list', data);
};
start();
