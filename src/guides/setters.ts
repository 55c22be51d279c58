/*
 * Creates the actions that change the state of the guides and of the introduction. Screens
 * dispatch them, and the reducers in `slice.ts` match them by creator, so the payload type given
 * here is also what the reducer stores.
 */
import { createAction } from '@reduxjs/toolkit';
import { type GuideCode, guideActionType, type IntroSlide, introActionType } from './records';

export const setIsFirstEnterGuide = createAction<boolean>(guideActionType.setIsFirstEnterGuide);
export const setIsWelcomeEnterGuide = createAction<boolean>(guideActionType.setIsWelcomeEnterGuide);
export const setGuideShow = createAction<boolean>(guideActionType.setGuideShow);
export const setGuideStep = createAction<number>(guideActionType.setGuideStep);
export const setGuideType = createAction<GuideCode>(guideActionType.setGuideType);
/** Adds a finished guide; one that is seen twice counts twice. */
export const setPassedGuide = createAction<GuideCode>(guideActionType.setPassedGuides);
/**
 * Carries no payload: the reducer empties the whole list.
 */
export const clearPassedGuide = createAction(guideActionType.clearPassedGuides);

export const setAlreadyShow = createAction<boolean>(introActionType.setAlreadyShow);
export const setNextIntro = createAction<IntroSlide>(introActionType.setNextIntro);
