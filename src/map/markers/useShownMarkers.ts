/*
 * Collects what the map draws: the trackers and hunters whose layers are on, and the user himself.
 * With a region they pass through an index into `groupMarkers`; without one they are returned
 * ungrouped, with no clusters or threads. `allowSpread` changes the grouping from then on, since
 * nothing here sets it back.
 */
import { useState } from 'react';
import { filteredDogDevices$, filteredHunterDevices$ } from '../../devices/selectors';
import { useAppSelector } from '../../store/hooks';
import { mapFilterValues } from '../records';
import { type Grouped, groupMarkers, indexOf } from './clusters';

/** Everybody whom the map shows, gathered in groups where the user wants it and the room is short. */
export const useShownMarkers = (): Grouped & { allowSpread: () => void } => {
  const layers = useAppSelector(state => state.mapReducer.mapFilters);
  const trackers = useAppSelector(filteredDogDevices$);
  const hunters = useAppSelector(filteredHunterDevices$);
  const position = useAppSelector(state => state.mapReducer.currentPosition);
  // Without groups a new view changes nothing.
  const region = useAppSelector(({ settingsReducer, mapReducer }) =>
    settingsReducer.mapClusters ? mapReducer.region : null,
  );
  const [maySpread, setMaySpread] = useState(false);

  // Tests the type, not the truth, of the latitude, because 0 is a real one.
  const me = typeof position?.latitude === 'number' ? position : null;
  const devices = [
    ...(layers.includes(mapFilterValues.korvalun) ? trackers : []),
    ...(layers.includes(mapFilterValues.team) ? hunters : []),
  ];
  const index = region && indexOf(devices, me);
  const shown = index
    ? groupMarkers(index, me, region, maySpread)
    : { devices, me, clusters: [], threads: [] };
  return { ...shown, allowSpread: () => setMaySpread(true) };
};
