import { setter } from '../store/setter';
import type { Step } from '../store/types';
import { type GuideCode, guideActionType, type IntroSlide, introActionType } from './records';

export const setIsFirstEnterGuide = setter<boolean>(guideActionType.setIsFirstEnterGuide);
export const setIsWelcomeEnterGuide = setter<boolean>(guideActionType.setIsWelcomeEnterGuide);
export const setGuideShow = setter<boolean>(guideActionType.setGuideShow);
export const setGuideStep = setter<number>(guideActionType.setGuideStep);
export const setGuideType = setter<GuideCode>(guideActionType.setGuideType);

/** Adds a finished guide; one that is seen twice counts twice. */
export const setPassedGuide =
  (guide: GuideCode): Step =>
  (dispatch, getState) => {
    dispatch({
      type: guideActionType.setPassedGuides,
      payload: [...getState().guideReducer.passedGuides, guide],
    });
  };

export const clearPassedGuide = () => ({ type: guideActionType.setPassedGuides, payload: [] });

export const setAlreadyShow = setter<boolean>(introActionType.setAlreadyShow);
export const setNextIntro = setter<IntroSlide>(introActionType.setNextIntro);
