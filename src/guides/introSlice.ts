import { makeReducer, put } from '../store/makeReducer';
import { type IntroState, introActionType } from './records';

const initial: IntroState = { alreadyShow: false, nextIntroSlide: 'Intro1' };

/** Shown once an installation, so signing out changes nothing. */
export const introReducer = makeReducer<IntroState>(initial, {
  [introActionType.setAlreadyShow]: put('alreadyShow'),
  [introActionType.setNextIntro]: put('nextIntroSlide'),
});
