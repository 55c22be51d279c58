/*
 * Stacks the layers drawn inside the map view, many of them behind a condition read from the
 * store. Live trails and markers and those of the history exclude each other, since `isLive`
 * negates `isInThePast`. The tiles and areas stand outside that choice and stay mounted when it
 * changes. The map's ref passes through to the live markers alone.
 */
import type { RefObject } from 'react';
import { IndexTag, NewTagMarker } from '../../annotations/tags/IndexTag';
import { NextFrame } from '../../components/NextFrame';
import { Only } from '../../components/Only';
import type { MapViewHandle } from '../../platform/map';
import type { RootState } from '../../store/types';
import { DogGeofences, HuntingGrounds, SubAreaNames } from '../layers/Areas';
import { GeofencePin, OldBarking } from '../layers/EventPins';
import { HistoryBarkingTrails, HistroryTrails } from '../layers/HistoryTrack';
import { HuntingGroundEditing } from '../layers/HuntingGroundEditing';
import { DogsTrails, HuntersTrails, UserTrails } from '../layers/Trails';
import { HistoryActiveDevice } from '../markers/HistoryActiveDevice';
import { LiveMarkers } from '../markers/LiveMarkers';
import { DistanceMarkers } from '../measuring/DistanceMarkers';
import { MetersCircles } from '../measuring/MetersCircles';
import { TileLayer } from '../nationalMaps/TileLayer';
import { isDrawing, isInThePast, isPlacingTag } from '../occupation';
import { mapFilterValues } from '../records';

/**
 * This also governs the distance markers, in line with `viewSettings`, which hands out no
 * `moveMiddle` in the past.
 */
const isLive = (state: RootState) => !isInThePast(state);

/**
 * `Boolean` reduces the stored value to yes or no, so that one value replacing another doesn't
 * change the condition's result.
 */
const hasOldBarking = ({ devicesReducer }: RootState) => Boolean(devicesReducer.oldBarking);
const hasGeofencePin = ({ devicesReducer }: RootState) => Boolean(devicesReducer.geofencePin);

/**
 * The list names what is shown: `setMapFilters` adds an entry and its layer mounts, and removing
 * the entry unmounts it.
 */
const hasLayer =
  (layer: string) =>
  ({ mapReducer }: RootState) =>
    mapReducer.mapFilters.includes(layer);

/**
 * This follows `isAiming` of the map screen: the steps 1 and 2 can't both hold, so the shape and
 * the marker are never shown together.
 */
const isPlaced = (state: RootState) =>
  isPlacingTag(state) && state.tagReducer.tagCreationStep === 2;

/**
 * The ref is passed instead of its value, because the map view isn't attached yet when its
 * children first render.
 */
type Props = { map: RefObject<MapViewHandle | null> };

/**
 * What is drawn on the ground, from the lowest to the highest, each with the condition that shows
 * it. The elements stay the same, so that none is drawn anew for another.
 */
export const MapLayers = ({ map }: Props) => (
  <>
    <NextFrame>
      <TileLayer />
      <HuntingGrounds />
      <Only when={hasLayer(mapFilterValues.subAreas)}>
        <SubAreaNames />
      </Only>
      <Only when={hasLayer(mapFilterValues.dogGeofences)}>
        <DogGeofences />
      </Only>
      <Only when={hasLayer(mapFilterValues.tags)}>
        <IndexTag />
      </Only>
    </NextFrame>
    <Only when={isPlaced}>
      <NewTagMarker />
    </Only>
    <Only when={isLive}>
      <NextFrame>
        <Only when={({ settingsReducer }) => settingsReducer.showMapCircles}>
          <MetersCircles />
        </Only>
        <UserTrails />
        <DogsTrails />
        <Only when={hasLayer(mapFilterValues.team)}>
          <HuntersTrails />
        </Only>
      </NextFrame>
      <LiveMarkers map={map} />
      <DistanceMarkers />
    </Only>
    <Only when={isDrawing}>
      <HuntingGroundEditing />
    </Only>
    <Only when={hasOldBarking}>
      <OldBarking />
    </Only>
    <Only when={hasGeofencePin}>
      <GeofencePin />
    </Only>
    <Only when={isInThePast}>
      <HistroryTrails />
      <HistoryBarkingTrails />
      <HistoryActiveDevice />
    </Only>
  </>
);
