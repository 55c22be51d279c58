import { View } from 'react-native';
import { colors } from '../../resources/colors';

const MapScreen = () => <View style={{ flex: 1, backgroundColor: colors['light-grey2'] }} />;

export default MapScreen;
