import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import type { MainParams } from '../resources/navigation';
import { useAppSelector } from '../store/hooks';

/** Where an incoming link leads: the stack that replaces this screen. */
export const routesForLink = (
  isSignedIn: boolean,
  path: string | undefined,
  params: MainParams['Links'],
) => {
  if (!isSignedIn) return [{ name: 'Auth' }];
  const map = { name: 'RootNavigator', params };
  return path?.includes('hunt') && params?.id ? [map, { name: 'HuntsScreen', params }] : [map];
};

/** Renders nothing: it only passes a link on. */
const Links = () => {
  const navigation = useNavigation();
  const { path, params } = useRoute<RouteProp<MainParams, 'Links'>>();
  const isSignedIn = useAppSelector(({ userReducer }) => Number(userReducer.data.id) > 0);

  useEffect(() => {
    const routes = routesForLink(isSignedIn, path, params) as never;
    navigation.reset({ index: (routes as unknown[]).length - 1, routes });
  }, [navigation, isSignedIn, path, params]);

  return null;
};

export default Links;
