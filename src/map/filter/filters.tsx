/*
 * Builds the unfolding groups of the filter menu from the store: dogs, vehicles, tags and hunting
 * grounds. Each group selects its data, turns it into entries for FilterGroup and answers presses
 * by dispatching steps from actions; the changed store then renders it anew. Dogs and vehicles
 * share useTrackers. Grounds work the other way round from the rest: one is hidden when its layer
 * is missing from the shown layers, not when it stands in a list of hidden ones.
 */
import { rawTags$ } from '../../annotations/selectors';
import { isTagType, tagTypes, textOfType } from '../../annotations/tagTypes';
import { TrackerPicture } from '../../devices/components/TrackerPicture';
import type { DeviceRecord } from '../../devices/records';
import { groupedDogDevices$, groupedVehicleDevices$ } from '../../devices/selectors';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { groundLayers } from '../groundLayers';
import { disabledDogFilters$, disabledVehiclesFilters$, mapFilters$ } from '../selectors';
import * as actions from './actions';
import { ENTRY_PICTURE, FilterGroup } from './FilterGroup';

const useTrackers = (list: actions.TrackerList, devices: DeviceRecord[]) => {
  const dispatch = useAppDispatch();
  // Both lists count whichever group is drawn, since a shared vehicle can be hidden under vehicles
  // and listed with the dogs. toggleTracker searches both as well, so the mark and the press
  // agree.
  const hidden = [
    ...useAppSelector(disabledDogFilters$),
    ...useAppSelector(disabledVehiclesFilters$),
  ];
  return {
    entries: devices.map(device => ({
      key: device.id,
      name: device.name,
      picture: <TrackerPicture device={device} size={ENTRY_PICTURE} />,
      isHidden: hidden.includes(device.id),
    })),
    // The list matters only for a tracker that neither list holds yet: it is then hidden in this
    // one.
    onPress: (id: number) => dispatch(actions.toggleTracker(list, id)),
    onPressAll: () =>
      dispatch(
        actions.toggleAllTrackers(
          list,
          devices.map(({ id }) => id),
        ),
      ),
  };
};

export const MapDogsFilter = () => {
  const groups = useAppSelector(groupedDogDevices$);
  return (
    <FilterGroup
      icon={images.DogWhite}
      title="mapFilter.dogs"
      isOn={useAppSelector(disabledDogFilters$).length === 0}
      all="mapFilter.allDogs"
      none="mapFilter.noDogs"
      {...useTrackers('dogs', Object.values(groups).flat())}
    />
  );
};

export const MapVehiclesFilter = () => {
  const groups = useAppSelector(groupedVehicleDevices$);
  return (
    <FilterGroup
      icon={images.CarWhite}
      title="mapFilter.vehicles"
      isOn={useAppSelector(disabledVehiclesFilters$).length === 0}
      all="mapFilter.allVehicles"
      none="mapFilter.noVehicles"
      {...useTrackers('vehicles', Object.values(groups).flat())}
    />
  );
};

const TagPicture = ({ type }: { type: string }) => {
  // A type outside tagTypes has no icon to look up; its entry then shows the name alone.
  if (!isTagType(type)) return null;
  const Icon = images[tagTypes[type].filterIcon];
  return <Icon width={24} height={24} color={colors.yelow} />;
};

export const MapTagsFilter = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Only types with at least one tag get an entry, and the set makes several tags of one type
  // count once.
  const present = new Set(useAppSelector(rawTags$).map(({ type }) => type));
  const hidden = useAppSelector(state => state.mapReducer.disabledTagFilters);
  const catalogue = useAppSelector(state => state.tagReducer.allTagTypes);
  // The catalogue lacks the type of a tag that was dropped where a dog stands.
  const types = [...new Set([...catalogue.map(({ type }) => type), 'general'])];
  // The line for all passes every type, not just the listed ones, so hiding all also covers a type
  // whose first tag comes later.
  return (
    <FilterGroup
      icon={images.FlagLight}
      title="mapFilter.tags"
      isOn={hidden.length === 0}
      all="mapFilter.allTags"
      none="mapFilter.noTags"
      entries={types
        .filter(type => present.has(type))
        .map(type => ({
          key: type,
          name: t(textOfType(type)),
          picture: <TagPicture type={type} />,
          isHidden: hidden.includes(type),
        }))}
      onPress={type => dispatch(actions.toggleTagType(type))}
      onPressAll={() => dispatch(actions.toggleAllTagTypes(types))}
    />
  );
};

/**
 * Keyed by the values in groundLayers, so a layer added there needs its picture and text here. The
 * const assertion keeps the texts as literal types, which t can accept as keys.
 */
const grounds = {
  hunting_ground: { Icon: images.HuntingGroundOrange, text: 'huntingGround.grounds' },
  forbidden_area: { Icon: images.ForbiddenOrange, text: 'huntingGround.sub.forbiddenAreas' },
  sub_area: { Icon: images.SubAreaOrange, text: 'huntingGround.sub.subAreas' },
} as const;

export const MapHuntingGroundFilter = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const layers = useAppSelector(mapFilters$);
  // The entries come from a fixed list and can't be empty, so no text for an empty group is given.
  return (
    <FilterGroup
      icon={images.FenceLight}
      title="mapFilter.huntingGrounds"
      isOn={groundLayers.every(layer => layers.includes(layer))}
      all="mapFilter.allGrounds"
      entries={groundLayers.map(layer => {
        const { Icon, text } = grounds[layer];
        return {
          key: layer,
          name: t(text),
          picture: <Icon width={24} height={24} />,
          isHidden: !layers.includes(layer),
        };
      })}
      onPress={layer => dispatch(actions.toggleGround(layer))}
      onPressAll={() => dispatch(actions.toggleAllGrounds())}
    />
  );
};
