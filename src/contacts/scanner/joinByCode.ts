import { showFailure, showSuccess } from '../../components/toast';
import { getHunts, joinPrivateHunt, joinPublicHunt } from '../../hunts/actions';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { getSharedTeams, getTeams, joinTeam } from '../../teams/actions';
import { getContacts, joinContact } from '../actions';
import { getContactGroups, joinContactGroup } from '../groupActions';
import type { QrPayload } from '../qrPayload';

type Way = {
  join: (id: string) => Step<Promise<number | undefined>>;
  refresh: () => Step<Promise<unknown>>;
  /** The screen that lists what was joined. */
  screen: 'HuntsScreen' | 'Teams' | 'ContactGroups' | 'Contacts';
  joined: TextKey;
  /** The status by which the backend says that the user has joined before, and the text for it. */
  known: { status: number; text: TextKey };
  failed: TextKey;
  /** The text for a lost answer, where `failed` gives a reason that only the backend can tell. */
  unanswered?: TextKey;
};

/**
 * Reads the hunts, and the teams that the user visits: a hunt's team is in no other list of a
 * guest.
 */
const getHuntsAndTeams = (): Step<Promise<unknown>> => dispatch =>
  Promise.all([dispatch(getSharedTeams()), dispatch(getHunts())]);

const ways: Record<QrPayload['type'], Way> = {
  hunt_public: {
    join: joinPublicHunt,
    refresh: getHuntsAndTeams,
    screen: 'HuntsScreen',
    joined: 'hunt.public.joined',
    known: { status: 403, text: 'hunt.public.alreadyJoined' },
    failed: 'hunt.public.unknown',
    unanswered: 'errorScreen.somethingWentWrong',
  },
  hunt_private: {
    join: joinPrivateHunt,
    refresh: getHuntsAndTeams,
    screen: 'HuntsScreen',
    joined: 'qrCodes.huntParticipant.success',
    known: { status: 403, text: 'qrCodes.huntParticipant.error.isMember' },
    failed: 'qrCodes.huntParticipant.error.unexpected',
  },
  team: {
    join: joinTeam,
    refresh: getTeams,
    screen: 'Teams',
    joined: 'qrCodes.team.success',
    known: { status: 403, text: 'qrCodes.team.error.isMember' },
    failed: 'qrCodes.team.error.unexpected',
  },
  group: {
    join: joinContactGroup,
    refresh: getContactGroups,
    screen: 'ContactGroups',
    joined: 'qrCodes.contactGroup.success',
    known: { status: 403, text: 'qrCodes.contactGroup.error.isMember' },
    failed: 'qrCodes.contactGroup.error.unexpected',
  },
  user: {
    join: joinContact,
    refresh: getContacts,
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
    const { join, refresh, screen, joined, known, failed, unanswered = failed } = ways[type];
    const status = await dispatch(join(id));
    if (status !== 200) {
      const isAnswer = status !== undefined && status < 500;
      const reason = isAnswer ? failed : unanswered;
      showFailure(status === known.status ? known.text : reason);
      return;
    }
    // Not awaited: the user has joined, whatever becomes of the list.
    dispatch(refresh());
    showSuccess(joined, { lasts: 5000 });
    return screen;
  };
