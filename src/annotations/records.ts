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
} as const;

export type TagSubType = '' | 'bird' | 'mammal';

export type TagTypeRecord = { type: string };

/** A bird or a mammal; `key` ends its text key. */
export type AnimalTypeRecord = { id: number | string; key: string; name: string };

/** A photo that the backend keeps. */
export type StoredTagPhoto = { file: string; uri?: undefined };

/** A photo of the phone that is not sent yet. */
export type LocalTagPhoto = {
  uri: string;
  filename?: string;
  fileName?: string;
  type?: string;
  oldUri?: string;
};

export type TagRecord = {
  id: number;
  name: string;
  description?: string | null;
  type: string;
  sub_type?: TagSubType | null;
  animal_type?: number | string | null;
  /** Degrees, as a number or as its text. */
  latitude: number | string;
  longitude: number | string;
  images?: StoredTagPhoto[];
  image?: string | null;
  /** Who made it. */
  user_id: number;
  team_id?: number | null;
};

/** A tag while it is made or changed; only a changed one has an `id`. */
export type NewTagData = {
  id?: number;
  name?: string;
  description?: string | null;
  type?: string;
  sub_type?: TagSubType | null;
  animal_type?: number | string | null;
  latitude?: number | '';
  longitude?: number | '';
  images?: (StoredTagPhoto | LocalTagPhoto)[];
};

export type TagState = {
  isCreating: boolean;
  /** 1 chooses the position, 2 the details. */
  tagCreationStep: 1 | 2;
  newTag: NewTagData | null;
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

export type GeofenceAttributes = {
  color?: string;
  exitAlarm?: boolean;
  enterAlarm?: boolean;
  /** Ids joined by commas. */
  dogs?: string;
  users?: string;
};

/** An area as the backend lists it. */
export type GeofenceRecord = {
  id: number;
  name: string;
  /** On a sub-area its kind. */
  description?: string | null;
  /** "POLYGON((latitude longitude, …))". */
  area: string;
  attributes?: GeofenceAttributes;
  subAreas?: GeofenceRecord[];
};

/** An outline while it is drawn: a new one, or a stored area with its corners. */
export type EditingGeofence = Partial<GeofenceRecord> & {
  name: string;
  coordinates: Corner[];
  color?: string | null;
};
