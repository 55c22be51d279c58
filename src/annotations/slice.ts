import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import { type TagState, tagsActionType } from './records';

const initial: TagState = {
  isCreating: false,
  tagCreationStep: 1,
  newTag: null,
  typeOfTags: [],
  allTagTypes: [],
  typeOfBirds: [],
  typeOfMammals: [],
  tagSheetVisible: false,
  newTagSheetVisible: false,
  tagData: null,
  animateToNewTagPosition: false,
};

export const tagReducer = makeReducer<TagState>(initial, {
  [tagsActionType.setCreatingStatusTag]: put('isCreating'),
  [tagsActionType.setTagCreationStep]: put('tagCreationStep'),
  [tagsActionType.setTypeOfTags]: refresh('typeOfTags'),
  [tagsActionType.setAllTagTypes]: refresh('allTagTypes'),
  [tagsActionType.setTypeOfBirds]: refresh('typeOfBirds'),
  [tagsActionType.setTypeOfMammals]: refresh('typeOfMammals'),
  [tagsActionType.setTagData]: put('tagData'),
  [tagsActionType.setNewTagData]: put('newTag'),
  [tagsActionType.clearNewTagData]: put('newTag'),
  [tagsActionType.setTagSheetVisible]: put('tagSheetVisible'),
  [tagsActionType.setNewTagSheetVisible]: put('newTagSheetVisible'),
  [tagsActionType.setAnimateToNewTagPosition]: put('animateToNewTagPosition'),
  [LOGOUT]: () => initial,
});
