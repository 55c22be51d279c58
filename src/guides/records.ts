/** The guides in the order in which the list offers them, with the codes that stand for them. */
export const guideTypes = {
  newDevice: 'NEW_DEVICE',
  newOmviraDevice: 'NEW_OMVIRA_DEVICE',
  dogProfile: 'DOG_PROFILE',
  huntingGround: 'HUNTING_GROUND',
  subArea: 'SUB_AREA',
  forbiddenArea: 'FORBIDDEN_AREA',
  huntingTower: 'HUNTING_TOWER',
  planHunt: 'PLAN_HUNT',
  profile: 'PROFILE',
  changePassword: 'CHANGE_PASSWORD',
  licenses: 'LICENSES',
  createTeam: 'CREATE_TEAM',
} as const;

export type GuideKey = keyof typeof guideTypes;

export type GuideCode = (typeof guideTypes)[GuideKey];

export const guideActionType = {
  setIsFirstEnterGuide: 'SET_IS_FIRST_ENTER_GUIDE',
  setIsWelcomeEnterGuide: 'SET_IS_WELCOME_ENTER_GUIDE',
  setGuideShow: 'SET_GUIDE_SHOW',
  setGuideStep: 'SET_GUIDE_STEP',
  setGuideType: 'SET_GUIDE_TYPE',
  setPassedGuides: 'SET_PASSED_GUIDE',
  clearPassedGuides: 'CLEAR_PASSED_GUIDE',
} as const;

export type GuideState = {
  /** Whether the list of guides that opens at the first run is still open. */
  firstEnterGuide: boolean;
  welcomeEnterGuide: boolean;
  guideShow: boolean;
  guideType: GuideCode;
  guideStep: number;
  passedGuides: GuideCode[];
};

export const introActionType = {
  setAlreadyShow: 'SET_ALREADY_SHOW',
  setNextIntro: 'SET_NEXT_INTRO',
} as const;

export type IntroSlide = 'Intro1' | 'Intro2' | 'IntroActivity' | 'Intro3';

export type IntroState = { alreadyShow: boolean; nextIntroSlide: IntroSlide };
