import {
  type Described,
  flag,
  type Kind,
  list,
  number,
  oneOf,
  openRecord,
  optional,
  orElse,
  partial,
  place,
  record,
  text,
} from '../api/record';
import type { PhotoAsset } from '../platform/photoLibrary.types';
import type { Point } from '../resources/utils';

export const tagsActionType = {
  setCreatingStatusTag: 'SET_CREATING_STATUS_TAG',
  setTagCreationStep: 'SET_TAG_CREATION_STEP',
  setTypeOfTags: 'SET_TYPE_OF_TAGS',
  setAllTagTypes: 'SET_ALL_TYPE_OF_TAGS',
  setTypeOfBirds: 'SET_TYPE_OF_BUIRDS',
  setTypeOfMammals: 'SET_TYPE_OF_MAMMALS',
  setTagData: 'SET_TAG_DATA',
  setNewTagData: 'SET_NEW_TAG_DATA',
  clearNewTagData: 'CLEAR_NEW_TAG_DATA',
  setTagSheetVisible: 'SET_TAG_SHEET_VISIBLE',
  setNewTagSheetVisible: 'SET_NEW_TAG_SHEET_VISIBLE',
  setAnimateToNewTagPosition: 'SET_ANIMATE_TO_NEW_TAG_POSITION',
  setUnsentTags: 'SET_UNSENT_TAGS',
} as const;

export const SET_EDITING_GEO_FENCE_STATUS = 'SET_EDITING_GEO_FENCE_STATUS';
export const SET_EDITING_GEO_FENCE = 'SET_EDITING_GEO_FENCE';
export const SET_GEOFENCE_MODE = 'SET_GEOFENCE_MODE';
export const SET_SUB_AREA_TYPE = 'SET_SUB_AREA_TYPE';
export const GET_GEOFENCES = 'GET_GEOFENCES';
export const DELETE_GEO_FENCE = 'DELETE_GEO_FENCE';
export const GET_DOGS_GEOFENCES = 'GET_DOGS_GEOFENCES';
export const DELETE_DOG_GEOFENCE = 'DELETE_DOG_GEOFENCE';
export const GET_POIS = 'GET_POIS';
export const SET_EDITING_POI = 'SET_EDITING_POI';

/** What is drawn on the map: a dog's geofence or the team's hunting ground. */
export const GEO_MODES = { geofence: 'geofence', huntingGround: 'huntingGround' } as const;

export type GeoMode = (typeof GEO_MODES)[keyof typeof GEO_MODES];

/** The kinds of area inside a hunting ground; also the names of their map layers. */
export const SUB_AREAS = { forbidden_area: 'forbidden_area', sub_area: 'sub_area' } as const;

export type SubAreaType = (typeof SUB_AREAS)[keyof typeof SUB_AREAS];

/** An outline ready to draw. */
export type AreaShape = {
  id: number;
  coordinates: Point[];
  itemBackgroundColor: string;
};

export type SubAreaShape = AreaShape & { type?: string | null; name: string };

export type GeofenceShape = AreaShape & { subAreas?: SubAreaShape[] };

export type EditedPoi = { coordinates: Point[]; name: string; description: string; type: string };

type TagSubType = '' | 'bird' | 'mammal';

export const tagTypeRecord = record({ type: text });
export type TagTypeRecord = Described<typeof tagTypeRecord>;

/** A bird or a mammal. `key` is the last part of the key of its translated name. */
export const animalTypeRecord = record({ id: number, key: text, name: orElse(text, '') });
export type AnimalTypeRecord = Described<typeof animalTypeRecord>;

type StoredTagPhoto = { file: string; uri?: undefined };

const photoOfAnyMembers = openRecord({ file: text });

/**
 * A photo that the backend keeps. Members that the app doesn't know are sent back with a change of
 * the tag, for the backend may know the photo by them. Only `uri` and `oldUri` are dropped: in the
 * app they stand for a file on this phone.
 */
const storedTagPhoto: Kind<StoredTagPhoto> = given => {
  const photo = photoOfAnyMembers(given);
  if (!photo || !('uri' in photo || 'oldUri' in photo)) return photo as StoredTagPhoto | undefined;
  const { uri, oldUri, ...kept } = photo;
  return kept;
};

/** A photo of the phone that is not sent yet. */
export type LocalTagPhoto = PhotoAsset;

export type TagPhoto = StoredTagPhoto | LocalTagPhoto;

export const tagRecord = record({
  id: number,
  name: orElse(text, ''),
  description: optional(text),
  type: text,
  sub_type: optional(oneOf<TagSubType>('', 'bird', 'mammal')),
  animal_type: optional(number),
  ...place,
  images: optional(list(storedTagPhoto)),
  image: optional(text),
  /** The user who made the tag. */
  user_id: optional(number),
  team_id: optional(number),
});
export type TagRecord = Described<typeof tagRecord>;

/**
 * A tag that can be copied to another team. The backend gets it back with all members that it came
 * with.
 */
export const foundTag = openRecord({
  type: text,
  ...place,
  images: optional(list(storedTagPhoto)),
});
export type FoundTag = Described<typeof foundTag>;

/** A tag that the user makes or changes. Only a tag that exists already has an `id`. */
export type NewTagData = {
  id?: number;
  name?: string;
  description?: string | null;
  type?: string;
  sub_type?: TagSubType | null;
  animal_type?: number | string | null;
  latitude?: number | '';
  longitude?: number | '';
  images?: TagPhoto[];
  /**
   * The team for which the tag was begun, 0 for none. The map may show another team when the tag is
   * sent.
   */
  team_id?: number;
  /**
   * The draft as it was sent at each try. The backend may have one of these, for answers can get
   * lost.
   */
  sent?: NewTagData[];
};

export type TagState = {
  isCreating: boolean;
  /** In step 1 the user chooses the position, in step 2 the details. */
  tagCreationStep: 1 | 2;
  newTag: NewTagData | null;
  /**
   * Tags that were sent and that the backend may not have yet. The sheet may be closed meanwhile.
   */
  unsentTags: NewTagData[];
  /** The types that the user may choose for a tag. */
  typeOfTags: TagTypeRecord[];
  allTagTypes: TagTypeRecord[];
  typeOfBirds: AnimalTypeRecord[];
  typeOfMammals: AnimalTypeRecord[];
  tagSheetVisible: boolean;
  newTagSheetVisible: boolean;
  tagData: TagRecord | null;
  /** Asks the map to move to where `newTag` lies. */
  animateToNewTagPosition: boolean;
};

export type Corner = { latitude: number; longitude: number };

const area = {
  id: number,
  name: orElse(text, ''),
  /** For a part of a hunting ground its kind, one of `SUB_AREAS`. */
  description: optional(text),
  /** "POLYGON((latitude longitude, …))". */
  area: text,
  attributes: optional(
    partial({
      color: text,
      exitAlarm: flag,
      enterAlarm: flag,
      /** Ids joined by commas. */
      dogs: text,
      users: text,
    }),
  ),
};

/** An area as the backend lists it. */
export const geofenceRecord = record({ ...area, subAreas: optional(list(record(area))) });
export type GeofenceRecord = Described<typeof geofenceRecord>;

/**
 * What the editor asks for besides the outline. The alarms and for whom they are belong to dog
 * geofences only.
 */
export type AreaForm = {
  name: string;
  color: string;
  exitAlarm: boolean;
  enterAlarm: boolean;
  dogs: number[];
  users: number[];
  /**
   * A new area as it was sent at each try. The backend may have one of these, for answers can get
   * lost.
   */
  sent?: { name: string; coordinates: Corner[] }[];
};

/** An outline that is drawn or edited: a new one, or that of a stored area. */
export type EditingGeofence = Partial<GeofenceRecord> & {
  name: string;
  coordinates: Corner[];
  color?: string | null;
  /** The team that gets the ground. The map may show another team by now. */
  teamId?: number | null;
  /** The ground in which a forbidden area or a sub-area lies. */
  huntingGroundId?: number;
  /** The team form that waits for this outline: it opens again with these values. */
  createTeamGeofence?: { linkScreen: 'TeamCreate' };
  /** The team to be active again after the drawing, unless the ground became another team's. */
  formerTeam?: number | null;
  /** What was filled in before the user went back to the map, or the app was closed. */
  form?: AreaForm;
};

/** Checks an outline that was kept on the phone: the map must be able to draw it. */
export const editingGeofence = openRecord({
  name: orElse(text, ''),
  coordinates: list(record(place)),
}) as Kind<EditingGeofence>;
