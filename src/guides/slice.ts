import { makeReducer, on, put } from '../store/makeReducer';
import { type GuideState, guideTypes, type IntroState } from './records';
import * as set from './setters';

/** The guides greet an installation, not an account: signing out changes nothing. */
export const guideReducer = makeReducer<GuideState>(
  {
    firstEnterGuide: true,
    welcomeEnterGuide: true,
    guideShow: false,
    guideType: guideTypes.huntingGround,
    guideStep: 0,
    passedGuides: [],
  },
  [
    on(set.setIsFirstEnterGuide, put('firstEnterGuide')),
    on(set.setIsWelcomeEnterGuide, put('welcomeEnterGuide')),
    on(set.setGuideShow, put('guideShow')),
    on(set.setGuideStep, put('guideStep')),
    on(set.setGuideType, put('guideType')),
    on(set.setPassedGuide, (state, guide) => ({
      ...state,
      passedGuides: [...state.passedGuides, guide],
    })),
    on(set.clearPassedGuide, state => ({ ...state, passedGuides: [] })),
  ],
);

/** The introduction is shown once an installation, too. */
export const introReducer = makeReducer<IntroState>(
  { alreadyShow: false, nextIntroSlide: 'Intro1' },
  [on(set.setAlreadyShow, put('alreadyShow')), on(set.setNextIntro, put('nextIntroSlide'))],
);
