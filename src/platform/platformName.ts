import { Platform } from 'react-native';

/** Rules that differ between the phones ask here; the browser follows Android's. */
export const platformName = (): 'android' | 'ios' => (Platform.OS === 'ios' ? 'ios' : 'android');
