import { useAppSelector } from '../store/hooks';
import type { Panel } from './panels';

export const PanelHost = ({ isShown, render }: Panel) =>
  useAppSelector(isShown) ? render() : null;
