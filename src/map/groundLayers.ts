/*
 * Keeps the list of hidden grounds in step with the layers shown on the map. toggleGrounds changes
 * the shown layers and derives the hidden list from them through hiddenGrounds; showGrounds first
 * narrows its layers to those not yet shown.
 */
import type { Step } from '../store/types';
import { mapFilterValues } from './records';
import { mapFilters$ } from './selectors';
import * as set from './setters';

export const groundLayers = [
  mapFilterValues.huntingGrounds,
  mapFilterValues.forbiddenAreas,
  mapFilterValues.subAreas,
];

export const hiddenGrounds = (layers: string[]) =>
  groundLayers.filter(layer => !layers.includes(layer));

export const toggleGrounds =
  (layers: string[]): Step =>
  (dispatch, getState) => {
    // Each call flips its layer, so a layer given twice would end as it began.
    for (const layer of layers) dispatch(set.setMapFilters(layer));
    // The state is read after the loop, because a list read before it would miss the flips.
    dispatch(set.setAllGroundFiltersDisabled(hiddenGrounds(mapFilters$(getState()))));
  };

/**
 * Switches hidden ground layers on again, because a ground that the user chooses must be visible.
 */
export const showGrounds =
  (layers: string[] = [mapFilterValues.huntingGrounds]): Step =>
  (dispatch, getState) => {
    const shown = mapFilters$(getState());
    const hidden = layers.filter(layer => !shown.includes(layer));
    if (hidden.length > 0) dispatch(toggleGrounds(hidden));
  };
