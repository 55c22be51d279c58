import { i18n, type TextKey } from '../resources/i18n';

/** The kinds of tag on the map: the colour of the label, and the picture that stands for the kind. */
export const tagTypes = {
  hunting_cabine: { color: '#ded88f', filterIcon: 'TagCabinFilter' },
  observation: { color: '#eaa16c', filterIcon: 'TagObservationFilter' },
  downed_animal: { color: '#ea4e4e', filterIcon: 'TagDownedAnimalFilter' },
  hunting_tower: { color: '#6c4c35', filterIcon: 'TagTowerFilter' },
  hunting_stand: { color: '#72b179', filterIcon: 'TagStandFilter' },
  tracks: { color: '#ab79cd', filterIcon: 'TagGeneralFilter' },
  general: { color: '#ab79cd', filterIcon: 'TagGeneralFilter' },
  search: { color: '#7c9ade', filterIcon: 'TagSearchFilter' },
  feeding_place: { color: '#e974d9', filterIcon: 'TagFeedingFilter' },
  carrion_place: { color: '#7ab2a5', filterIcon: 'TagCarrionFilter' },
  saltlick: { color: '#bada93', filterIcon: 'TagSaltlickFilter' },
  den: { color: '#8d8567', filterIcon: 'TagDenFilter' },
  roadblock: { color: '#891b2e', filterIcon: 'TagRoadBlockFilter' },
  trailcam: { color: '#323a7e', filterIcon: 'TagTrailCamFilter' },
  footbridge: { color: '#a4bdd9', filterIcon: 'TagFootBridgeFilter' },
  trap: { color: '#260b10', filterIcon: 'TagTrapFilter' },
  wading_spot: { color: '#0059be', filterIcon: 'TagWadingSpotFilter' },
  other: { color: '#ea4e4e', filterIcon: 'TagOtherFilter' },
} as const;

type TagType = keyof typeof tagTypes;

/** Whether the app knows a type: the backend may have others, older or newer than the app. */
export const isTagType = (type?: string): type is TagType =>
  type !== undefined && Object.hasOwn(tagTypes, type);

type TypeText = Extract<TextKey, `newTag.types.${string}`>;

/**
 * The text key of a type's name. A type without a name of its own, such as `tracks`, is called a
 * general tag.
 */
export const textOfType = (type = ''): TypeText =>
  Object.hasOwn(i18n.texts('newTag.types'), type)
    ? (`newTag.types.${type}` as TypeText)
    : 'newTag.types.general';

/**
 * Types of tags that are about no animal. With any other type the user chooses a bird or a mammal.
 */
export const noSubTypes: readonly string[] = [
  'hunting_cabine',
  'hunting_tower',
  'hunting_stand',
  'feeding_place',
  'other',
  'den',
  'footbridge',
  'roadblock',
  'saltlick',
  'trailcam',
  'trap',
  'wading_spot',
] satisfies TagType[];

/** Types of tags that a team's guests may not add. */
export const ownTeamTypes: readonly string[] = [
  'hunting_cabine',
  'hunting_tower',
  'hunting_stand',
] satisfies TagType[];
