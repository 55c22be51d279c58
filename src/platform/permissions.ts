import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { Camera } from 'expo-camera';
import * as Contacts from 'expo-contacts';
import * as LocalAuthentication from 'expo-local-authentication';
import * as Location from 'expo-location';
import * as MediaLibrary from 'expo-media-library';
import * as Notifications from 'expo-notifications';
// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android only
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer, PermissionKind, Permissions } from './permissions.types';
import { platformName } from './platformName';

type Response = { granted: boolean; canAskAgain: boolean; accessPrivileges?: string };
type Asker = { check: () => Promise<Response>; request: () => Promise<Response> };

/** An iPhone asks for Face ID at the first prompt, and hides the sensor after a refusal. */
const faceId = async () => {
  const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
  const hasFaceId = kinds.includes(LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION);
  return {
    granted: !hasFaceId || (await LocalAuthentication.hasHardwareAsync()),
    canAskAgain: false,
  };
};

/** Android's first version in which the user is asked whether an app may see how he moves. */
const ASKS_FOR_MOTION = 29;

/** iOS asks for this permission by itself when the tracking starts. */
const motion = async (ask: (permission: 'android.permission.ACTIVITY_RECOGNITION') => unknown) => {
  if (platformName() === 'ios' || Number(Platform.Version) < ASKS_FOR_MOTION)
    return { granted: true, canAskAgain: true };
  const answer = await ask('android.permission.ACTIVITY_RECOGNITION');
  return {
    granted: answer === true || answer === 'granted',
    canAskAgain: answer !== 'never_ask_again',
  };
};

/** Android lets its user grant an approximate place alone, kilometres from where he is. */
const exact = ({ android, ...response }: Location.LocationPermissionResponse): Response => ({
  ...response,
  granted: response.granted && android?.accuracy !== 'coarse',
});

const askers: Record<PermissionKind, Asker> = {
  camera: {
    check: Camera.getCameraPermissionsAsync,
    request: Camera.requestCameraPermissionsAsync,
  },
  photos: {
    check: () => MediaLibrary.getPermissionsAsync(false, ['photo']),
    request: () => MediaLibrary.requestPermissionsAsync(false, ['photo']),
  },
  microphone: {
    check: getRecordingPermissionsAsync,
    request: requestRecordingPermissionsAsync,
  },
  // The address book is read and written.
  contacts: {
    check: Contacts.getPermissionsAsync,
    request: Contacts.requestPermissionsAsync,
  },
  notifications: {
    check: Notifications.getPermissionsAsync,
    request: Notifications.requestPermissionsAsync,
  },
  faceId: { check: faceId, request: faceId },
  motion: {
    check: () => motion(PermissionsAndroid.check),
    request: () => motion(PermissionsAndroid.request),
  },
  location: {
    check: async () => exact(await Location.getForegroundPermissionsAsync()),
    request: async () => exact(await Location.requestForegroundPermissionsAsync()),
  },
  backgroundLocation: {
    check: Location.getBackgroundPermissionsAsync,
    request: Location.requestBackgroundPermissionsAsync,
  },
};

/** Photos that an Android user has picked out are all that there are for the app. */
const isLimited = ({ accessPrivileges }: Response) =>
  accessPrivileges === 'limited' && platformName() === 'ios';

const answer = (response: Response): PermissionAnswer => {
  const { granted, canAskAgain } = response;
  if (granted) return isLimited(response) ? 'limited' : 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

export const permissions = {
  check: async kind => answer(await askers[kind].check()),
  request: async kind => answer(await askers[kind].request()),
  openSettings: () => Linking.openSettings(),
} satisfies Permissions;
