import { areThere } from '../../api/lostAnswers';
import { showFailure, showSuccess } from '../../components/toast';
import { getHunts, joinPrivateHunt, joinPublicHunt, readHunters } from '../../hunts/actions';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { getSharedTeams, getTeams, joinTeam } from '../../teams/actions';
import { getContacts, joinContact } from '../actions';
import { getContactGroups, joinContactGroup } from '../groupActions';
import type { QrPayload } from '../qrPayload';
import { accountOf } from '../records';

type Way = {
  join: (id: string) => Step<Promise<number | undefined>>;
  refresh: () => Step<Promise<unknown>>;
  /** Finds out whether the user has joined, for when no answer came. */
  isIn: (id: number) => Step<Promise<boolean>>;
  /** The screen that lists what was joined. */
  screen: 'HuntsScreen' | 'Teams' | 'ContactGroups' | 'Contacts';
  joined: TextKey;
  /** The status by which the backend says that the user has joined before, and the text for it. */
  known: { status: number; text: TextKey };
  failed: TextKey;
  /** The text for a lost answer, where `failed` gives a reason that only the backend can tell. */
  unanswered?: TextKey;
};

/** For a list that holds only what the user has joined, each entry with the id that a code has. */
const listedBy = (read: () => Step<Promise<{ id: number }[] | false>>) => ({
  refresh: read,
  isIn: (id: number) => areThere(read(), [id]),
});

/** Gives the accounts of the contacts. Who has yet to accept a request is none. */
const getAccounts = (): Step<Promise<{ id: number }[] | false>> => async dispatch => {
  const reply = await dispatch(getContacts());
  if (!reply) return false;
  const people = reply.contacts.flatMap(({ data }) => data).filter(({ accepted }) => accepted);
  return people.map(person => ({ id: accountOf(person) ?? 0 }));
};

/**
 * Reads the hunts, and the teams that the user visits: a hunt's team is in no other list of a
 * guest.
 */
const getHuntsAndTeams = (): Step<Promise<unknown>> => dispatch =>
  Promise.all([dispatch(getSharedTeams()), dispatch(getHunts())]);

/** The hunt's members tell: the list of hunts also holds those of the user's teams that he hasn't joined. */
const takesPart =
  (mayWatch: boolean): Way['isIn'] =>
  id =>
  async (dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    const members = (await dispatch(readHunters(id))) || [];
    return members.some(({ user_id, watcher }) => user_id === userId && (mayWatch || !watcher));
  };

const ways: Record<QrPayload['type'], Way> = {
  hunt_public: {
    join: joinPublicHunt,
    refresh: getHuntsAndTeams,
    isIn: takesPart(true),
    screen: 'HuntsScreen',
    joined: 'hunt.public.joined',
    known: { status: 403, text: 'hunt.public.alreadyJoined' },
    failed: 'hunt.public.unknown',
    unanswered: 'errorScreen.somethingWentWrong',
  },
  hunt_private: {
    join: joinPrivateHunt,
    refresh: getHuntsAndTeams,
    isIn: takesPart(false),
    screen: 'HuntsScreen',
    joined: 'qrCodes.huntParticipant.success',
    known: { status: 403, text: 'qrCodes.huntParticipant.error.isMember' },
    failed: 'qrCodes.huntParticipant.error.unexpected',
  },
  team: {
    join: joinTeam,
    ...listedBy(getTeams),
    screen: 'Teams',
    joined: 'qrCodes.team.success',
    known: { status: 403, text: 'qrCodes.team.error.isMember' },
    failed: 'qrCodes.team.error.unexpected',
  },
  group: {
    join: joinContactGroup,
    ...listedBy(getContactGroups),
    screen: 'ContactGroups',
    joined: 'qrCodes.contactGroup.success',
    known: { status: 403, text: 'qrCodes.contactGroup.error.isMember' },
    failed: 'qrCodes.contactGroup.error.unexpected',
  },
  user: {
    join: joinContact,
    ...listedBy(getAccounts),
    screen: 'Contacts',
    joined: 'qrCodes.contact.success',
    known: { status: 409, text: 'qrCodes.contact.error.isContact' },
    failed: 'qrCodes.contact.error.unexpected',
  },
};

/**
 * Joins what the code invites to and tells how it went. Gives the screen that shows what was
 * joined.
 */
export const joinByCode =
  ({ type, id }: QrPayload): Step<Promise<Way['screen'] | undefined>> =>
  async dispatch => {
    const { join, refresh, isIn, screen, joined, known, failed, unanswered = failed } = ways[type];
    const status = await dispatch(join(id));
    const isAnswer = status !== undefined && status < 500;
    const hasJoined = isAnswer ? status === 200 : await dispatch(isIn(Number(id)));
    if (!hasJoined) {
      const reason = isAnswer ? failed : unanswered;
      showFailure(status === known.status ? known.text : reason);
      return;
    }
    // Not awaited: the user has joined, whatever becomes of the list.
    dispatch(refresh());
    showSuccess(joined, { lasts: 5000 });
    return screen;
  };
