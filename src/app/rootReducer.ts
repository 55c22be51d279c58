/*
 * Joins the reducers of all features into the one that the store is built from. Each action
 * reaches every slice, and each slice changes nothing but its own part of the state.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { userReducer } from '../account/slice';
import { tagReducer } from '../annotations/slice';
import { chatReducer } from '../chat/slice';
import { formReducer } from '../components/form/unsentForms';
import { contactsReducer } from '../contacts/slice';
import { devicesReducer } from '../devices/slice';
import { vibrationReducer } from '../devices/vibrationSlice';
import { guideReducer, introReducer } from '../guides/slice';
import { huntReducer } from '../hunts/slice';
import { mapReducer } from '../map/slice';
import { notificationReducer } from '../notifications/slice';
import { subscriptionReducer } from '../registration/slice';
import { settingsReducer } from '../settings/slice';
import { teamReducer } from '../teams/slice';
import { hunterInfoReducer } from '../tracking/slice';

/**
 * The keys become the names of the parts of the state, so selectors such as
 * `state.settingsReducer` and the tables for stored data depend on them. Renaming one means
 * renaming it there too.
 */
export const rootReducer = combineReducers({
  chatReducer,
  contactsReducer,
  devicesReducer,
  formReducer,
  guideReducer,
  huntReducer,
  hunterInfoReducer,
  introReducer,
  mapReducer,
  notificationReducer,
  settingsReducer,
  subscriptionReducer,
  tagReducer,
  teamReducer,
  userReducer,
  vibrationReducer,
});
