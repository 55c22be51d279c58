import {
  createNavigationContainerRef,
  type NavigatorScreenParams,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { Subject } from '../annotations/areas/areaForm';
import type { GeofenceRecord } from '../annotations/records';
import type { ChatUserRecord } from '../chat/records';
import type { CountryChoice } from '../components/CountryPicker';
import type { PickedPhoto } from '../components/photos';
import type { GuideCode } from '../guides/records';
import type { OngoingHuntTeamRecord } from '../hunts/records';
import type { RegistrationForm } from '../registration/records';
import type { TeamUsers } from '../teams/participants/insiders';
import type { InviteCandidateRecord, TeamRecord } from '../teams/records';
import type { Point } from './utils/geometry';
import { useOnChange } from './utils/hooks';

/** What the screens for choosing hand back, and under which name. */
type Picks = {
  photo: PickedPhoto;
  country: CountryChoice;
  invitesParam: InviteCandidateRecord[];
  /** A ground drawn on the map. */
  geofence: GeofenceRecord;
  /** The area to edit. Without one the editor takes the outline that is drawn on the map. */
  area: Subject;
};

type Picked<Name extends keyof Picks> = Partial<Pick<Picks, Name>>;

type Routes = ReactNavigation.RootParamList;

/** The screens to which this kind of choice can be handed. */
type TakerOf<Name extends keyof Picks> = {
  [Screen in keyof Routes]: Name extends keyof NonNullable<Routes[Screen]> ? Screen : never;
}[keyof Routes];

export type AuthParams = {
  LoginScreen: { login?: boolean; email?: string; passwordWasReset?: boolean } | undefined;
  RegisterScreen: Picked<'country'> | undefined;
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
  RootNavigator: undefined;
  NewTagTypes: undefined;
  Links: { id?: string } | undefined;
  PhotoGallery: undefined;
  TeamInviteAccept: undefined;
  Team: ({ team?: TeamRecord } & Picked<'photo'>) | undefined;
  Vibration: undefined;
  AppSettings: undefined;
  CreateGeofence: Picked<'area'> | undefined;
  GeofenceList: undefined;
  AlarmSettings: undefined;
  SizesSettings: undefined;
  LanguageSettings: undefined;
  Chat: undefined;
  ChatList: undefined;
  GroupChat: { groupId: number };
  GroupChatUsers: {
    groupId: number;
    /** Those who are in the group already. */
    members: Pick<ChatUserRecord, 'id'>[];
  };
  GroupChatForm: undefined;
  Teams: undefined;
  TeamCreate: Picked<'photo' | 'invitesParam' | 'geofence'> | undefined;
  HuntsScreen: { id?: string } | undefined;
  HuntCreate:
    | (Picked<'invitesParam'> & {
        /** A day for a new hunt, "YYYY-MM-DD". */
        selectedDate?: string;
        /** The id of the hunt to change; a new hunt has none. */
        huntId?: number;
      })
    | undefined;
  HuntInvites: undefined;
  HuntDetails: { huntId: number };
  HuntParticipants: undefined;
  /**
   * Hands the chosen people to `linkScreen`. For a team that exists already, the screen itself
   * sends the invitations.
   */
  ParticipantsScreen: {
    /** Those who are in the team already, or were invited. */
    teamUsers: TeamUsers;
  } & (
    | { linkScreen: 'Team'; teamId: number; invitesParam?: undefined }
    | {
        linkScreen: 'TeamCreate' | 'HuntCreate';
        teamId?: undefined;
        invitesParam: InviteCandidateRecord[];
      }
  );
  RegisterDevice: Picked<'photo'> | undefined;
  DeviceAddingSuccessfull:
    | {
        name?: string;
        /** The IMEI. */
        uniqueId?: string;
        icon?: string | null;
        photo?: PickedPhoto | null;
        isVehicle?: boolean;
      }
    | undefined;
  DevicesList: undefined;
  /**
   * Shows the active device. With a `deviceId`, that device of the user's becomes the active one
   * first.
   */
  DeviceSettings: ({ deviceId?: number } & Picked<'photo'>) | undefined;
  DeviceAttributes: undefined;
  DeviceInfo: undefined;
  UserQrCode: undefined;
  PublicHuntQrCode: { huntId: number; name: string };
  QrCodeScanner:
    | {
        linkScreen?: keyof MainParams;
        /** Offers a field for the number of a public hunt. */
        showInput?: boolean;
        /** Reads the address of a sensor for this slot of a tracker, and joins nothing. */
        sensor?: { deviceId: number; sensorNumber: string };
      }
    | undefined;
  QrCodeScreen:
    | {
        title?: string;
        /** The text below the QR code. */
        text?: string;
        /** The text that the QR code holds. */
        value?: string;
        /** A link that does the same as the QR code. */
        shareValue?: string;
      }
    | undefined;
  ThankyouScreen: undefined;
  GalleryCropper: { linkScreen: TakerOf<'photo'> };
  Account: Picked<'photo' | 'country'> | undefined;
  Licences: undefined;
  Subscriptions: undefined;
  ChangePassword: undefined;
  DeleteAccount: undefined;
  ChangeCountry: { previousScreen: TakerOf<'country'>; detectedCountryCode?: string };
  Guide: { isGuideFinish?: boolean; guideType?: GuideCode } | undefined;
  PassedGuide: { isGuideFinish?: boolean; guideType?: GuideCode } | undefined;
  GuideSlide: undefined;
  Help: undefined;
  DataPlan: {
    device: RegistrationForm;
    photo: PickedPhoto | null;
    /** The plan is bought through the phone's store, not by card. */
    iap: boolean;
  };
  ErrorExept: undefined;
  Contacts: undefined;
  Contact: undefined;
  InviteContact: undefined;
  ContactGroups: undefined;
  ContactGroupCreate: Picked<'photo'> | undefined;
  ContactGroup: Picked<'photo'> | undefined;
  ContactRequests: undefined;
  ContactsForGroup: undefined;
  TileCacheDebug: undefined;
  PrivacyAndTerms: undefined;
  AppReview: undefined;
  HuntCheckList:
    | {
        /** The hunt whose team is chosen on the map when the check list is left. */
        hunt?: OngoingHuntTeamRecord;
      }
    | undefined;
  CIQScreen: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MainParams, AuthParams, IntroParams, MapParams {}
  }
}

type ParamsOf<Name extends keyof Routes> = undefined extends Routes[Name]
  ? Partial<NonNullable<Routes[Name]>>
  : Routes[Name];

const NOTHING = {};

/** The parameters with which the screen of this name was opened. */
export const useParams = <Name extends keyof Routes>() =>
  (useRoute().params ?? NOTHING) as ParamsOf<Name>;

/** The screen to which a choice shall come back, where `usePicked` takes it. */
export const useTaker = <Name extends keyof Picks>(_: Name) => useRoute().name as TakerOf<Name>;

/**
 * Runs with what a screen for choosing hands back. The parameter is emptied then, so that nothing else
 * that this screen comes to show takes the same choice.
 */
export const usePicked = <Name extends keyof Picks>(
  name: Name,
  take: (picked: Picks[Name]) => void,
) => {
  const { setParams } = useNavigation();
  const picked = (useRoute().params as Picked<Name> | undefined)?.[name];
  useOnChange(picked, () => {
    if (!picked) return;
    setParams({ [name]: undefined });
    take(picked);
  });
};

/** The one handle on the navigation for code outside screens. */
export const navigationRef = createNavigationContainerRef<Routes>();

/** Does nothing while there is no navigation yet. */
export const navigate = <Name extends keyof Routes>(
  name: Name,
  ...[params]: undefined extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]]
) => {
  if (navigationRef.isReady())
    (navigationRef.navigate as (to: string, params?: object) => void)(name, params);
};

export const isMapInFront = () =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'Map';
