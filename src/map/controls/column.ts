import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { isInThePast, isPlacingTag } from '../occupation';

/** Points. */
export const CONTROL_SIZE = 50;
export const EDGE = 15;
const GAP = 15;
const ZOOM_HEIGHT = 80;

/** Points above the tabs that the open panel covers at its lowest stop. */
const panelHeight = (state: RootState) => {
  if (isInThePast(state)) return 175;
  if (state.mapReducer.isMapSettingsPanelOpen) return 115;
  if (!isPlacingTag(state)) return 75;
  return state.tagReducer.tagCreationStep === 1 ? 220 : 340;
};

/**
 * Round buttons in the column besides the zoom. Placing a tag or drawing needs fewer, and then has
 * room to spare.
 */
const buttonCount = (state: RootState) => (isInThePast(state) ? 5 : 6);

/** Where the column of buttons beside the map stands. On a small phone the gaps get narrower. */
export const useColumn = () => {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const panel = useAppSelector(panelHeight);
  const count = useAppSelector(buttonCount);
  const top = insets.top + EDGE;
  const bottom = insets.bottom + NAVIGATION_BOTTOM_TABS_HEIGHT + panel;
  const room = height - top - bottom - ZOOM_HEIGHT - count * CONTROL_SIZE;
  return { top, bottom, gap: Math.max(0, Math.min(GAP, room / count)), isTooShort: room < 0 };
};
