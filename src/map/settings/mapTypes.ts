/*
 * Holds the look of each map type, works out which types a user may pick, and carries out the
 * pick. The country in the look table drives the offer: a type without one is general, a type with
 * one depends on the user's home and on the maps covering the place. Choosing a map compares the
 * old state with the new type, adjusts the property lines, reports use of the Swedish map and then
 * stores the type.
 */
import { activity } from '../../api/activities';
import { logAction, logSweedishMaps } from '../../api/log';
import type { TextKey } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import type { Step } from '../../store/types';
import { leaveSweden } from '../nationalMaps/sweden';
import { type MapType, mapFilterValues, mapTypes } from '../records';
import { setMapFilters, setMapType } from '../setters';

type Look = { picture: number; label: TextKey; country?: string };

const topographic = { picture: pictures.MapTopo, label: 'mapType.topo' } as const;

/**
 * The record is keyed by `MapType`, so a new type doesn't compile until it has an entry here.
 * Leaving out `country` makes it a general map, offered to everybody.
 */
export const lookOf: Record<MapType, Look> = {
  satellite: { picture: pictures.MapSatelite, label: 'mapType.satellite' },
  ORTHOPHOTO_SE: { picture: pictures.MapOrtho, label: 'mapType.ortho', country: 'SE' },
  TOPOGRAPHIC_SE: { ...topographic, country: 'SE' },
  TOPOGRAPHIC: topographic,
  TOPOGRAPHIC_NO: { ...topographic, country: 'NO' },
  TOPOGRAPHIC_FI: { ...topographic, country: 'FI' },
  standard: { picture: pictures.MapDefault, label: 'mapType.standard' },
  terrain: { picture: pictures.MapTerrain, label: 'mapType.terrain' },
  hybrid: { picture: pictures.MapSatelite, label: 'mapType.hybrid' },
};

/**
 * The maps that a user can choose from. A country's topographic map is for residents and visitors,
 * its aerial map for residents alone.
 */
export const offeredTypes = (home: string | undefined, covering: MapType[]) =>
  mapTypes
    .map(({ type }) => type)
    .filter(type => {
      const { country } = lookOf[type];
      // The plain topographic type has a look but no country, and is kept out of the offer by
      // name.
      if (!country) return type !== 'TOPOGRAPHIC';
      // Being in Sweden is not enough for the aerial map: a Dane there gets TOPOGRAPHIC_SE but not
      // ORTHOPHOTO_SE, while a home of 'se' gives both, even abroad.
      const isThere = covering.includes(type) && type !== 'ORTHOPHOTO_SE';
      return isThere || home?.toUpperCase() === country;
    });

/** Shows another map. Property lines come and go with the Swedish topographic map. */
export const chooseMapType =
  (type: MapType): Step =>
  (dispatch, getState) => {
    // Read before anything is dispatched, because `mapType` must still be the map being left when
    // the report is decided below.
    const { mapType, mapFilters } = getState().mapReducer;
    const isTopographic = type === 'TOPOGRAPHIC_SE';
    // `setMapFilters` toggles, so it may go out just when the present state differs from the
    // wanted one. Without this test, choosing the Swedish map twice would hide the lines again.
    if (mapFilters.includes(mapFilterValues.properties) !== isTopographic)
      dispatch(setMapFilters(mapFilterValues.properties));
    // Entering reports 1 and leaving reports 0; a change between two other maps reports nothing.
    if (isTopographic || mapType === 'TOPOGRAPHIC_SE')
      dispatch(logSweedishMaps(isTopographic ? 1 : 0));
    dispatch(setMapType(type));
    dispatch(leaveSweden());
    dispatch(logAction({ activityId: activity.mapTypeChosen, payload: JSON.stringify({ type }) }));
  };
