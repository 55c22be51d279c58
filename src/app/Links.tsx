import {
  type LinkingOptions,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { getLinkingURL } from 'expo-linking';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { isSignedIn$ } from '../account/selectors';
import { buildSetting } from '../platform/buildSetting';
import { platformName } from '../platform/platformName';
import type { MainParams } from '../resources/navigation';
import { useAppSelector } from '../store/hooks';

const prefixes = [
  buildSetting('WEB_ADDRESS'),
  'dadoduvuvive://',
  'stripe://',
  'public-hunt://',
].filter(Boolean);

/**
 * React Native knows a link only if it started the app: not when the app already ran without being seen. Such
 * an app draws its screens while the link is still on its way, which has come once React Native answers.
 */
const getInitialURL = async () => {
  const started = await Linking.getInitialURL();
  return getLinkingURL() ?? started;
};

/** Only iOS hands its links to the navigation. */
export const linking: LinkingOptions<ReactNavigation.RootParamList> | undefined =
  platformName() === 'ios'
    ? { prefixes, getInitialURL, config: { screens: { Links: 'hunt/:id' } } }
    : undefined;

/**
 * Where an incoming link leads: the stack that replaces this screen. A link comes from anybody, so
 * only the number of a hunt is taken from it.
 */
export const routesForLink = (
  isSignedIn: boolean,
  path: string | undefined,
  params: MainParams['Links'],
) => {
  if (!isSignedIn) return [{ name: 'Auth' }];
  const map = { name: 'RootNavigator' };
  const id = params?.id ?? '';
  const isHunt = path?.includes('hunt') && /^\d+$/.test(id);
  return isHunt ? [map, { name: 'HuntsScreen', params: { id } }] : [map];
};

/** Renders nothing: it only passes a link on. */
const Links = () => {
  const navigation = useNavigation();
  const { path, params } = useRoute<RouteProp<MainParams, 'Links'>>();
  const isSignedIn = useAppSelector(isSignedIn$);

  useEffect(() => {
    const routes = routesForLink(isSignedIn, path, params) as never;
    navigation.reset({ index: (routes as unknown[]).length - 1, routes });
  }, [navigation, isSignedIn, path, params]);

  return null;
};

export default Links;
