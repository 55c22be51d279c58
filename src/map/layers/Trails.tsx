/*
 * Draws the trails of the user, of the dogs and vehicles, and of the fellow hunters, each from
 * filtered selectors, with widths and colours from the settings and state or else the defaults.
 * Barking is shown in one of two ways, chosen once when the module loads: as colours within a
 * dog's own line, or as further lines above it. Trails of dogs and hunters go through memoised
 * components, so unchanged props spare them a render.
 */
import { memo } from 'react';
import { type BarkingTrail, type DeviceTrail, TRAIL_COLOR } from '../../devices/records';
import {
  dogsTrailColors$,
  filteredDevicesTrails$,
  rawDogsTrailsDurations$,
  userVehiclesIds$,
} from '../../devices/selectors';
import { Polyline } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { useAppSelector } from '../../store/hooks';
import { isChosen } from '../../tracking/records';
import {
  filteredHuntersTrails$,
  filteredUserCoordinates$,
  filteredUserTrail$,
  trailDurations$,
} from '../../tracking/selectors';
import { BARKING_COLOR, pointColors, shownBarking, TRAIL_WIDTH } from './trailRules';

/** The user's own trail. */
export const UserTrails = () => {
  const colors = useAppSelector(state => state.hunterInfoReducer.trailColors);
  const lengths = useAppSelector(trailDurations$);
  const userId = useAppSelector(state => state.userReducer.data.id);
  const width = useAppSelector(state => state.settingsReducer.trailsHeight.user);
  const trail = useAppSelector(filteredUserTrail$);
  const points = useAppSelector(filteredUserCoordinates$);
  // A length of 0 hides the trail, and so does a missing one, since `undefined > 0` is false. The
  // check on `userId` also lets it serve as an index below.
  const isOn = userId !== undefined && isChosen(lengths) && lengths[userId] > 0;
  if (!trail || !isOn) return null;
  return (
    <Polyline
      coordinates={points}
      strokeColor={colors[userId] ?? TRAIL_COLOR}
      strokeWidth={width ?? TRAIL_WIDTH.user}
    />
  );
};

/**
 * Whether a line can change its colour from point to point. Where it can't, barking is a red line
 * over the trail.
 */
const hasPointColors = platformName() === 'ios';

/**
 * Its `zIndex` of 1000 is one above the 999 of the dogs' lines, so the red stays visible.
 */
const BarkingStretches = ({ width }: { width: number }) => {
  const trails = useAppSelector(state => state.devicesReducer.barkingTrails);
  const lengths = useAppSelector(rawDogsTrailsDurations$);
  // Leaves out dogs whose length is 0, and gives nothing while no length is known. Each dog has a
  // list of stretches, which `flatMap` joins into one: dogs with 2 and 3 stretches give 5 lines.
  return shownBarking(trails, lengths).flatMap(({ device_id, positions }) =>
    positions.map((stretch, place) => (
      <Polyline
        // biome-ignore lint/suspicious/noArrayIndexKey: a stretch has no other name than its place
        key={`${device_id} ${place}`}
        coordinates={stretch}
        strokeColor={BARKING_COLOR}
        strokeWidth={width}
        zIndex={1000}
      />
    )),
  );
};

/**
 * `memo` compares these one by one. `color` and `width` compare by value, but `trail` and
 * `barking` by identity, so they have to be the objects from the state and not copies made while
 * rendering.
 */
type DogTrailProps = { trail: DeviceTrail; barking?: BarkingTrail; color: string; width: number };

/** Memoised by hand: when one dog moves, the others' trails are not drawn anew. */
const DogTrail = memo(({ trail, barking, color, width }: DogTrailProps) => (
  <Polyline
    coordinates={trail.positions}
    strokeColor={color}
    strokeColors={hasPointColors ? pointColors(trail, barking, color) : undefined}
    strokeWidth={width}
    zIndex={999}
  />
));

/** The trails of the dogs and vehicles, red where a dog barked. */
export const DogsTrails = () => {
  const barkingTrails = useAppSelector(state => state.devicesReducer.barkingTrails);
  const widths = useAppSelector(state => state.settingsReducer.trailsHeight);
  const trails = useAppSelector(filteredDevicesTrails$);
  const colors = useAppSelector(dogsTrailColors$);
  const vehicles = useAppSelector(userVehiclesIds$);
  // `??` replaces only a missing width; a 0 from the settings would be kept.
  const dogWidth = widths.device ?? TRAIL_WIDTH.device;
  const vehicleWidth = widths.vehicle ?? TRAIL_WIDTH.vehicle;
  // A dog without barking gets `undefined` from `find`, and `pointColors` then gives its plain
  // colour for every point. Vehicles differ from dogs only in width.
  return (
    <>
      {trails.map(trail => (
        <DogTrail
          key={trail.device_id}
          trail={trail}
          barking={barkingTrails.find(({ device_id }) => device_id === trail.device_id)}
          color={colors[trail.device_id] ?? TRAIL_COLOR}
          width={vehicles.includes(trail.device_id) ? vehicleWidth : dogWidth}
        />
      ))}
      {!hasPointColors && <BarkingStretches width={dogWidth} />}
    </>
  );
};

/**
 * Skips a hunter's line as long as its `positions` array is the same object and its colour and
 * width are equal.
 */
const HunterTrail = memo(Polyline);

/** The trails of the fellow hunters. */
export const HuntersTrails = () => {
  const areLengthsKnown = useAppSelector(state => isChosen(state.hunterInfoReducer.trailDurations));
  const colors = useAppSelector(state => state.hunterInfoReducer.trailColors);
  const width = useAppSelector(state => state.settingsReducer.trailsHeight.hunter);
  const trails = useAppSelector(filteredHuntersTrails$);
  // Comes after the last hook, so that every render calls the same ones.
  if (!areLengthsKnown) return null;
  // The key joins both ids, which keeps trails of one user from different devices apart.
  return trails.map(trail => (
    <HunterTrail
      key={`${trail.user_id} ${trail.device_id}`}
      coordinates={trail.positions}
      strokeColor={colors[trail.user_id] ?? TRAIL_COLOR}
      strokeWidth={width ?? TRAIL_WIDTH.hunter}
    />
  ));
};
