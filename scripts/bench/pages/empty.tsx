import { AppRegistry, View } from 'react-native';

/** The app's framework with nothing on it. */
const Empty = () => <View testID="empty" style={{ flex: 1 }} />;

AppRegistry.registerComponent('empty', () => Empty);
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });
