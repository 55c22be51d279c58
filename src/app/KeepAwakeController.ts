import { useEffect } from 'react';
import { screen } from '../platform/screen';
import { useAppSelector } from '../store/hooks';

export const KeepAwakeController = () => {
  const isAwake = useAppSelector(({ settingsReducer }) => settingsReducer.keepScreenAlive);
  useEffect(() => screen.keepAwake(isAwake), [isAwake]);
  return null;
};
