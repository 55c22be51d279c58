/*
 * Hands the alert to React Native, its four arguments unchanged.
 */
import { Alert } from 'react-native';
import type { ShowAlert } from './alert.types';

export const showAlert = ((title, message, buttons, options) =>
  Alert.alert(title, message, buttons, options)) satisfies ShowAlert;
