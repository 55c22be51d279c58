import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** Part of a screen with a light upper edge: the phone's clock and battery are black while it shows. */
export const DarkStatusBar = () => useIsFocused() && <StatusBar barStyle="dark-content" />;
