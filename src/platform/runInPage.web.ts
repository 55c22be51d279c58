import { AppRegistry, type RootTag } from 'react-native';

/** Starts a registered component in the page. React Native's types only know the roots of phones. */
export const runInPage = (name: string, initialProps = {}) => {
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication(name, { rootTag, initialProps });
};
