import * as account from '../account/records';
import * as tags from '../annotations/records';
import { anyRecord, byId, type Kind, list, number, oneOf, record, text } from '../api/record';
import * as chat from '../chat/records';
import * as contacts from '../contacts/records';
import * as devices from '../devices/records';
import { guideTypes } from '../guides/records';
import * as hunts from '../hunts/records';
import * as map from '../map/records';
import { notificationRecord } from '../notifications/records';
import type { Order } from '../registration/records';
import type { RootState } from '../store/types';
import * as teams from '../teams/records';

/** Whether the member is one of a few fixed texts, of which a stored one may no longer exist. */
type IsChoice<Value> = string extends Value ? false : Value extends string ? true : false;

type Required<Slice> = {
  [Member in keyof Slice as NonNullable<Slice[Member]> extends readonly unknown[]
    ? Member
    : true extends IsChoice<NonNullable<Slice[Member]>>
      ? Member
      : never]: Kind<NonNullable<Slice[Member]>>;
};

/**
 * The kinds of a slice's members: every list and every choice has to be described, the other
 * members may be.
 */
type Kinds<Slice> = Required<Slice> & {
  [Member in keyof Slice]?: Kind<NonNullable<Slice[Member]>>;
};

/** Records that the app has made itself. */
const records = list(anyRecord) as Kind<never[]>;

/** Earlier builds have stored who takes the money as `road`. */
const storedOrder: Kind<Order> = given => {
  const order = anyRecord(given);
  return order && ({ paidBy: order.road, ...order } as Order);
};

/** Not restored: the member keeps its initial value. */
const nothing = () => undefined;

const ids = list(number);
const names = list(text);

const chatFilter = oneOf<chat.ChatFilter>('all', 'team', 'group', 'user');
const guide = oneOf(...Object.values(guideTypes));

const trailSettings = {
  trailColors: byId(text),
  trailDurations: byId(number),
  trailResetDurations: byId(record({ duration: number, expirationTime: text })),
};

/**
 * What a stored member has to be; a damaged entry of a list is left out. The members that are not
 * named here keep the kind with which they start.
 */
export const storedKinds: { [Slice in keyof RootState]: Kinds<RootState[Slice]> } = {
  chatReducer: {
    activeType: chatFilter,
    activeFilterType: chatFilter,
    messages: list(chat.chatMessageRecord),
    info: chat.chatInfoRecord,
    messagesSummary: list(chat.chatSummaryRecord),
    searchedUsers: list(chat.chatUserRecord),
    onlineUsers: list(chat.chatUserRecord),
    attachedFiles: records,
    unsentTexts: records,
    drafts: byId(text),
    chatBadges: chat.chatBadgeCounts,
  },
  contactsReducer: {
    activeContact: contacts.contactRecord,
    activeContactAdminDevices: ids,
    contactsIds: ids,
    // At the next start nobody is waiting for an answer to the search.
    foundContact: nothing,
    contacts: list(contacts.contactSection),
    phoneContacts: list(contacts.phoneContactRecord),
    contactRequests: list(contacts.contactRequestRecord),
    contactsList: list(contacts.contactRecord),
    contactsForGroup: list(contacts.contactRecord),
    contactGroups: list(contacts.contactGroupRecord),
    activeGroup: contacts.contactGroupRecord,
    activeGroupAdminDevices: ids,
  },
  devicesReducer: {
    devices: list(devices.deviceRecord),
    activeDevice: devices.deviceRecord,
    trails: list(devices.deviceTrail),
    barkingTrails: list(devices.barkingTrail),
    barkingDevices: ids,
    barkingDevicesBpm: list(devices.barkRecord),
    barkingDevicesToStop: list(devices.barkRecord),
    upgradingDevices: records,
    dogsOnRelease: ids,
    ...trailSettings,
  },
  formReducer: { unsentForms: records },
  guideReducer: { guideType: guide, passedGuides: list(guide) },
  huntReducer: {
    hunts: list(hunts.huntRecord),
    invites: list(hunts.huntInviteRecord),
    team: list(hunts.huntMemberRecord),
    pendingUsers: list(hunts.huntInviteeRecord),
    declinedUsers: list(hunts.huntInviteeRecord),
    unselectedHuntTeams: list(hunts.ongoingHuntTeamRecord),
    askedHunts: nothing,
  },
  hunterInfoReducer: {
    hunterData: anyRecord as Kind<never>,
    deviceInfo: anyRecord,
    trail: nothing,
    trails: list(devices.hunterTrail),
    ...trailSettings,
    historyData: records,
    historyBarkingTrails: list(list(devices.trailPoint)),
    showInProfile: records,
    allCommands: list(devices.deviceCommandRecord),
  },
  introReducer: { nextIntroSlide: oneOf('Intro1', 'Intro2', 'IntroActivity', 'Intro3') },
  mapReducer: {
    region: map.mapRegion,
    mapType: oneOf(...map.mapTypes.map(({ type }) => type)),
    mapCenteringType: oneOf('activeDevice', 'teamMember', 'geofence', 'activeTeamGeofence'),
    clusterInfoDevices: records,
    mapFilters: names,
    disabledTagFilters: names,
    disabledGroundFilters: names,
    disabledDogFilters: ids,
    disabledVehiclesFilters: ids,
  },
  notificationReducer: { notifications: list(notificationRecord) },
  settingsReducer: {},
  subscriptionReducer: {
    subscriptions: records,
    iapSubscriptions: records,
    orders: list(storedOrder),
    soldPlans: records,
    // At the next start no payment sheet is open.
    pendingPayment: nothing,
  },
  tagReducer: {
    typeOfTags: list(tags.tagTypeRecord),
    allTagTypes: list(tags.tagTypeRecord),
    typeOfBirds: list(tags.animalTypeRecord),
    typeOfMammals: list(tags.animalTypeRecord),
    tagData: tags.tagRecord,
    newTag: anyRecord,
    unsentTags: records,
  },
  teamReducer: {
    teams: list(teams.teamRecord),
    sharedTeams: list(teams.teamRecord),
    currentTeam: teams.teamRecord,
    invites: list(teams.teamInviteRecord),
    pendingMembers: list(teams.teamMemberRecord),
  },
  userReducer: {
    data: account.userRecord,
    rememberMe: text,
    alarms: nothing,
    geofenceMode: oneOf(...Object.values(tags.GEO_MODES)),
    subAreaType: oneOf(...Object.values(tags.SUB_AREAS)),
    firmwareVersions: list(account.firmwareRecord),
    pois: list(tags.tagRecord),
    geofences: list(tags.geofenceRecord),
    dogsGeofences: list(tags.geofenceRecord),
    editingGeoFence: tags.editingGeofence,
  },
  vibrationReducer: { vibrationTypes: records },
};
