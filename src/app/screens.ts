/*
 * Lists the screens of the main stack, each as a route name with the component to show for it. The
 * splash screen, the sign-in and intro stacks, `Links` and `ErrorExept` are imported directly and
 * load together with this list. The others are wrapped in `lazyScreen` around a function that
 * calls `import()`, so building the list loads none of their modules. The wrapping happens once,
 * when this module is first evaluated, which gives each route the same component for as long as
 * the app runs.
 */
import type { ComponentType } from 'react';
import SplashScreen from '../account/screens/SplashScreen';
import type { MainParams } from '../resources/navigation';
import ErrorExept from './crash/ErrorExept';
import { AuthStack, IntroStack } from './innerStacks';
import Links from './Links';
import { lazyScreen } from './lazyScreen';

/**
 * One row of the list. A new screen needs its name among the main parameters as well as a row
 * here. Build the component in the row and not while rendering: React takes a new component for a
 * different one, and would unmount the open screen along with its state. The path inside
 * `import()` has to be written out as plain text, because the bundler must find the module at
 * build time; a path put together from variables would not be found.
 */
type ScreenInfo = {
  /**
   * Checked against the parameters of the main stack, so a misspelt name does not compile. The
   * check goes no further: a route that has parameters but no row here goes unnoticed until
   * something navigates to it, and a name paired with the wrong component compiles too. Take care
   * with names that are close, such as `QrCodeScanner` and `QrCodeScreen`, or `HuntParticipants`
   * and `ParticipantsScreen`. A name may occur once, since React Navigation refuses two screens of
   * the same name in one navigator.
   */
  name: keyof MainParams;
  /**
   * Typed without props, so under strict checks a component that requires some does not fit; what
   * a screen needs has to reach it as route parameters or from the store. Whole stacks fit as well
   * as single screens, as `AuthStack` and `IntroStack` show. A direct import suits what must be
   * there without a further load, at the price of loading it at every start along with all that it
   * imports.
   */
  screen: ComponentType;
};

/** The main stack in the order of registration. */
export const screens: ScreenInfo[] = [
  { name: 'SplashScreen', screen: SplashScreen },
  { name: 'Auth', screen: AuthStack },
  { name: 'Intro', screen: IntroStack },
  { name: 'RootNavigator', screen: lazyScreen(() => import('./RootNavigator')) },
  {
    name: 'NewTagTypes',
    screen: lazyScreen(() => import('../annotations/tags/screens/NewTagTypes')),
  },
  { name: 'Links', screen: Links },
  {
    name: 'PhotoGallery',
    screen: lazyScreen(() => import('../annotations/tags/screens/PhotoGallery')),
  },
  {
    name: 'TeamInviteAccept',
    screen: lazyScreen(() => import('../teams/screens/TeamInviteAccept')),
  },
  { name: 'Team', screen: lazyScreen(() => import('../teams/screens/Team')) },
  { name: 'Vibration', screen: lazyScreen(() => import('../settings/screens/Vibration')) },
  { name: 'AppSettings', screen: lazyScreen(() => import('../settings/screens/AppSettings')) },
  {
    name: 'CreateGeofence',
    screen: lazyScreen(() => import('../annotations/areas/screens/CreateGeofence')),
  },
  {
    name: 'GeofenceList',
    screen: lazyScreen(() => import('../annotations/areas/screens/GeofenceList')),
  },
  {
    name: 'AlarmSettings',
    screen: lazyScreen(() => import('../settings/screens/AlarmSettings')),
  },
  {
    name: 'SizesSettings',
    screen: lazyScreen(() => import('../settings/screens/SizesSettings')),
  },
  {
    name: 'LanguageSettings',
    screen: lazyScreen(() => import('../settings/screens/LanguageSettings')),
  },
  { name: 'Chat', screen: lazyScreen(() => import('../chat/screens/Chat')) },
  { name: 'ChatList', screen: lazyScreen(() => import('../chat/screens/ChatList')) },
  { name: 'GroupChat', screen: lazyScreen(() => import('../chat/screens/GroupChat')) },
  {
    name: 'GroupChatUsers',
    screen: lazyScreen(() => import('../chat/screens/GroupChatUsers')),
  },
  {
    name: 'GroupChatForm',
    screen: lazyScreen(() => import('../chat/screens/GroupChatForm')),
  },
  { name: 'Teams', screen: lazyScreen(() => import('../teams/screens/Teams')) },
  { name: 'TeamCreate', screen: lazyScreen(() => import('../teams/screens/TeamCreate')) },
  { name: 'HuntsScreen', screen: lazyScreen(() => import('../hunts/screens/HuntsScreen')) },
  { name: 'HuntCreate', screen: lazyScreen(() => import('../hunts/screens/HuntCreate')) },
  { name: 'HuntInvites', screen: lazyScreen(() => import('../hunts/screens/HuntInvites')) },
  { name: 'HuntDetails', screen: lazyScreen(() => import('../hunts/screens/HuntDetails')) },
  {
    name: 'HuntParticipants',
    screen: lazyScreen(() => import('../hunts/screens/HuntParticipants')),
  },
  {
    name: 'ParticipantsScreen',
    screen: lazyScreen(() => import('../teams/screens/ParticipantsScreen')),
  },
  {
    name: 'RegisterDevice',
    screen: lazyScreen(() => import('../registration/screens/RegisterDevice')),
  },
  {
    name: 'DeviceAddingSuccessfull',
    screen: lazyScreen(() => import('../registration/screens/DeviceAddingSuccessfull')),
  },
  { name: 'DevicesList', screen: lazyScreen(() => import('../devices/screens/DevicesList')) },
  { name: 'DeviceSettings', screen: lazyScreen(() => import('../devices/screens/DeviceSettings')) },
  {
    name: 'DeviceAttributes',
    screen: lazyScreen(() => import('../devices/screens/DeviceAttributes')),
  },
  { name: 'DeviceInfo', screen: lazyScreen(() => import('../devices/screens/DeviceInfo')) },
  { name: 'UserQrCode', screen: lazyScreen(() => import('../contacts/screens/UserQrCode')) },
  {
    name: 'PublicHuntQrCode',
    screen: lazyScreen(() => import('../hunts/screens/PublicHuntQrCode')),
  },
  { name: 'QrCodeScanner', screen: lazyScreen(() => import('../contacts/screens/QrCodeScanner')) },
  { name: 'QrCodeScreen', screen: lazyScreen(() => import('../contacts/screens/QrCodeScreen')) },
  { name: 'ThankyouScreen', screen: lazyScreen(() => import('../account/screens/ThankyouScreen')) },
  {
    name: 'GalleryCropper',
    screen: lazyScreen(() => import('../components/photos/GalleryCropper')),
  },
  { name: 'Account', screen: lazyScreen(() => import('../account/screens/Account')) },
  { name: 'Licences', screen: lazyScreen(() => import('../account/screens/Licences')) },
  {
    name: 'Subscriptions',
    screen: lazyScreen(() => import('../registration/screens/Subscriptions')),
  },
  { name: 'ChangePassword', screen: lazyScreen(() => import('../account/screens/ChangePassword')) },
  { name: 'DeleteAccount', screen: lazyScreen(() => import('../account/screens/DeleteAccount')) },
  { name: 'ChangeCountry', screen: lazyScreen(() => import('../account/screens/ChangeCountry')) },
  { name: 'Guide', screen: lazyScreen(() => import('../guides/screens/Guide')) },
  { name: 'PassedGuide', screen: lazyScreen(() => import('../guides/screens/PassedGuide')) },
  { name: 'GuideSlide', screen: lazyScreen(() => import('../guides/screens/GuideSlide')) },
  { name: 'Help', screen: lazyScreen(() => import('../guides/screens/Help')) },
  { name: 'DataPlan', screen: lazyScreen(() => import('../registration/screens/DataPlan')) },
  { name: 'ErrorExept', screen: ErrorExept },
  { name: 'Contacts', screen: lazyScreen(() => import('../contacts/screens/Contacts')) },
  { name: 'Contact', screen: lazyScreen(() => import('../contacts/screens/Contact')) },
  { name: 'InviteContact', screen: lazyScreen(() => import('../contacts/screens/InviteContact')) },
  { name: 'ContactGroups', screen: lazyScreen(() => import('../contacts/screens/ContactGroups')) },
  {
    name: 'ContactGroupCreate',
    screen: lazyScreen(() => import('../contacts/screens/ContactGroupCreate')),
  },
  { name: 'ContactGroup', screen: lazyScreen(() => import('../contacts/screens/ContactGroup')) },
  {
    name: 'ContactRequests',
    screen: lazyScreen(() => import('../contacts/screens/ContactRequests')),
  },
  {
    name: 'ContactsForGroup',
    screen: lazyScreen(() => import('../contacts/screens/ContactsForGroup')),
  },
  { name: 'TileCacheDebug', screen: lazyScreen(() => import('../settings/debug/TileCacheDebug')) },
  {
    name: 'PrivacyAndTerms',
    screen: lazyScreen(() => import('../settings/screens/PrivacyAndTerms')),
  },
  { name: 'AppReview', screen: lazyScreen(() => import('../settings/review/AppReview')) },
  { name: 'HuntCheckList', screen: lazyScreen(() => import('../hunts/screens/HuntCheckList')) },
  { name: 'CIQScreen', screen: lazyScreen(() => import('../registration/screens/CIQScreen')) },
];
