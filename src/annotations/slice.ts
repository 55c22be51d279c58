/*
 * Keeps the tags' part of the store: the draft with its step, unsent drafts, lists of types and
 * the flags of the sheets. The setters are tied to the field they change, while the last two
 * handlers build a whole state from the initial one.
 */
import { crashed, makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import type { TagState } from './records';
import * as set from './setters';

/**
 * Signing out returns to these values, so a field added here is reset along with the others.
 */
const initial: TagState = {
  isCreating: false,
  tagCreationStep: 1,
  newTag: null,
  unsentTags: [],
  typeOfTags: [],
  allTagTypes: [],
  typeOfBirds: [],
  typeOfMammals: [],
  tagSheetVisible: false,
  newTagSheetVisible: false,
  tagData: null,
  animateToNewTagPosition: false,
};

export const tagReducer = makeReducer<TagState>(initial, [
  on(set.setCreatingStatusTagAction, put('isCreating')),
  on(set.setTagCreationStep, put('tagCreationStep')),
  on(set.setTypeOfTags, refresh('typeOfTags')),
  on(set.setAllTagTypes, refresh('allTagTypes')),
  on(set.setTypeOfBirds, refresh('typeOfBirds')),
  on(set.setTypeOfMammals, refresh('typeOfMammals')),
  on(set.setTagData, put('tagData')),
  on(set.setNewTagData, put('newTag')),
  on(set.setUnsentTags, put('unsentTags')),
  on(set.newTagCleared, put('newTag')),
  on(set.setTagSheetVisible, put('tagSheetVisible')),
  on(set.setNewTagSheetVisible, put('newTagSheetVisible')),
  on(set.setAnimateToNewTagPosition, put('animateToNewTagPosition')),
  on(signedOut, () => initial),
  // After a crash the drafts stay: what the hunter has typed exists nowhere else.
  on(crashed, ({ newTag, unsentTags }) => ({ ...initial, newTag, unsentTags })),
]);
