/*
 * Keeps which guide is chosen, its step, the guides passed and the flags around entering them.
 * Each action type is tied to one field that its payload replaces, so `passedGuides` has to come
 * as the full list.
 */
import { makeReducer, put } from '../store/makeReducer';
import { type GuideState, guideActionType, guideTypes } from './records';

const initial: GuideState = {
  firstEnterGuide: true,
  welcomeEnterGuide: true,
  guideShow: false,
  guideType: guideTypes.huntingGround,
  guideStep: 0,
  passedGuides: [],
};

/** The guides greet an installation, not an account: signing out changes nothing. */
export const guideReducer = makeReducer<GuideState>(initial, {
  [guideActionType.setIsFirstEnterGuide]: put('firstEnterGuide'),
  [guideActionType.setIsWelcomeEnterGuide]: put('welcomeEnterGuide'),
  [guideActionType.setGuideShow]: put('guideShow'),
  [guideActionType.setGuideStep]: put('guideStep'),
  [guideActionType.setGuideType]: put('guideType'),
  [guideActionType.setPassedGuides]: put('passedGuides'),
});
