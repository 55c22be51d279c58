import { AppRegistry, View } from 'react-native';
import { runInPage } from '../../../src/platform/runInPage.web';

/** The app's framework with nothing on it. */
const Empty = () => <View testID="empty" style={{ flex: 1 }} />;

AppRegistry.registerComponent('empty', () => Empty);
runInPage('empty');
