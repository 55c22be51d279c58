import { createNavigationContainerRef, type NavigatorScreenParams } from '@react-navigation/native';
import type { Point } from './utils/geometry';

/** A photo picker hands its result back under `photo`. */
type WithPhoto = { photo?: unknown } | undefined;

/** So does the country list, under `country`. */
type WithCountry = { country?: { name: string; code: string } };

export type AuthParams = {
  LoginScreen: { login?: boolean; email?: string; passwordWasReset?: boolean } | undefined;
  RegisterScreen: WithCountry | undefined;
  ForgotPassword: { email?: string } | undefined;
  FingerPrintVerification: { login?: boolean } | undefined;
};

export type IntroParams = {
  Intro1: undefined;
  IntroActivity: undefined;
  Intro2: undefined;
  Intro3: undefined;
};

export type MapParams = {
  Map:
    | {
        /** Points are shown once, an outline whenever another one comes. */
        fitToCoordinates?: Point[];
        geofenceForRedirect?: Point[];
      }
    | undefined;
};

/** Every screen of the app by its route name, with what it can be given. */
export type MainParams = {
  SplashScreen: undefined;
  Auth: NavigatorScreenParams<AuthParams> | undefined;
  Intro: NavigatorScreenParams<IntroParams> | undefined;
  RootNavigator: object | undefined;
  NewTagTypes: undefined;
  Links: { id?: string } | undefined;
  PhotoGallery: undefined;
  TeamInviteAccept: undefined;
  Team: { team?: unknown; photo?: unknown } | undefined;
  Vibration: undefined;
  AppSettings: undefined;
  CreateGeofence: undefined;
  GeofenceList: undefined;
  AlarmSettings: undefined;
  SizesSettings: undefined;
  LanguageSettings: undefined;
  Chat: { groupCreated?: boolean } | undefined;
  ChatList: undefined;
  GroupChat: undefined;
  GroupChatUsers: { groupId?: number; members?: unknown[] } | undefined;
  GroupChatForm: undefined;
  Teams: undefined;
  TeamCreate:
    | {
        name?: string;
        photo?: unknown;
        /** Whom to invite. */
        invitesParam?: unknown[];
        /** A ground just drawn for the new team. */
        geofence?: unknown;
        /** What else the form held before the drawing. */
        held?: unknown;
      }
    | undefined;
  HuntsScreen: { id?: string } | undefined;
  HuntCreate: object | undefined;
  HuntInvites: undefined;
  HuntDetails: { huntId: number };
  HuntParticipants: undefined;
  /** Hands the choice to `linkScreen` under `invitesParam`, with all else that it was given. */
  ParticipantsScreen: {
    linkScreen: 'Team' | 'TeamCreate' | 'HuntCreate';
    /** Of a team that is there already: then the invitations go out from here. */
    teamId?: number;
    /** Who is in already, or was invited. */
    teamUsers?: { members: unknown[]; pending: unknown[] };
    invitesParam?: unknown[];
    [more: string]: unknown;
  };
  RegisterDevice: WithPhoto;
  DeviceAddingSuccessfull: object | undefined;
  DevicesList: undefined;
  DeviceSettings: WithPhoto;
  DeviceAttributes: undefined;
  DeviceInfo: undefined;
  UserQrCode: undefined;
  PublicHuntQrCode: { huntId?: number; name?: string } | undefined;
  QrCodeScanner:
    | {
        linkScreen?: string;
        /** Offers a field for the number of a public hunt. */
        showInput?: boolean;
        /** Reads the address of a sensor for this slot of a tracker, and joins nothing. */
        sensor?: { deviceId: number; sensorNumber: string };
      }
    | undefined;
  QrCodeScreen:
    | {
        title?: string;
        /** Stands below the code. */
        text?: string;
        /** What the code holds. */
        value?: string;
        /** A link that does the same. */
        shareValue?: string;
      }
    | undefined;
  ThankyouScreen: undefined;
  GalleryCropper: { linkScreen: string };
  Account: (WithCountry & { photo?: unknown }) | undefined;
  Licences: undefined;
  Subscriptions: undefined;
  ChangePassword: undefined;
  DeleteAccount: undefined;
  ChangeCountry: { previousScreen: string; [parameter: string]: unknown };
  Guide: { isGuideFinish?: boolean; guideType?: string } | undefined;
  PassedGuide: { isGuideFinish?: boolean; guideType?: string } | undefined;
  GuideSlide: undefined;
  Help: undefined;
  DataPlan: object | undefined;
  ErrorExept: undefined;
  Contacts: undefined;
  Contact: { group?: unknown } | undefined;
  InviteContact: undefined;
  ContactGroups: undefined;
  ContactGroupCreate: WithPhoto;
  ContactGroup: WithPhoto;
  ContactRequests: undefined;
  ContactsForGroup: undefined;
  TileCacheDebug: undefined;
  PrivacyAndTerms: undefined;
  AppReview: undefined;
  HuntCheckList: { hunt?: unknown } | undefined;
  CIQScreen: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MainParams, AuthParams, IntroParams, MapParams {}
  }
}

/** The one handle on the navigation for code outside screens. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

/** Does nothing while there is no navigation yet. */
export const navigate = <Name extends keyof ReactNavigation.RootParamList>(
  name: Name,
  params?: ReactNavigation.RootParamList[Name],
) => {
  if (navigationRef.isReady())
    (navigationRef.navigate as (to: string, params?: object) => void)(name, params);
};

export const isMapInFront = () =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'Map';
