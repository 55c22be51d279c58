import { activity } from '../../api/activities';
import { isObject, isStatus200Reply } from '../../api/backendCall';
import { backendOutcome } from '../../api/backendOutcome';
import { asFormText, backendSend } from '../../api/backendSend';
import { logAction } from '../../api/log';
import { type Attempts, createOnce, nextAttempts } from '../../api/lostAnswers';
import { number } from '../../api/record';
import type { Note } from '../../components/form/keptForm';
import type { InvitationResults } from '../../components/InvitationResult';
import { dayjs } from '../../resources/dates';
import type { Step } from '../../store/types';
import { inviteAll } from '../../teams/invitations';
import { accountOf } from '../../teams/participants/invitees';
import type { InviteCandidateRecord } from '../../teams/records';
import { getHunts } from '../actions';
import type { HuntRecord } from '../records';
import type { HuntGroundOption } from './grounds';

/** A planned hunt as the backend reads it. */
type Plan = {
  name: string;
  description: string;
  team_id: number;
  start: string;
  end: string;
  public: '0' | '1';
};

export type HuntForm = {
  ground?: HuntGroundOption;
  start: Date;
  end: Date;
  description: string;
  isPublic: boolean;
  /** The people who still lack their invitation. */
  invitees: InviteCandidateRecord[];
  /** How far the planning has come: another try goes on from there, for there is only one hunt. */
  progress: {
    attempts?: Attempts<Plan>;
    huntId?: number;
    /** True while nobody can tell whether an earlier try has planned the hunt. */
    isUnsure?: boolean;
  };
};

const writePlan = (
  { start, end, description, isPublic }: HuntForm,
  { name, team_id }: HuntGroundOption,
): Plan => ({
  ...{ name, description, team_id },
  start: start.toUTCString(),
  end: end.toUTCString(),
  public: isPublic ? '1' : '0',
});

const sent = (plan: Plan) => ({
  ...{ method: 'huntCreate', logsBody: true, accepts: isStatus200Reply },
  ...asFormText(plan),
});

/** Plans a new hunt and gives its id. */
const planHunt = (plan: Plan) =>
  backendSend({
    ...sent(plan),
    path: 'hunts',
    pick: ({ data }) => isObject(data) && data.id,
    reply: number,
  });

const changeHunt = (huntId: number, plan: Plan) =>
  backendSend({ ...sent(plan), verb: 'put', path: `hunts/${huntId}` });

const isSameTime = (stored: string, sent: string) => +dayjs.utc(stored) === Date.parse(sent);

/** The planner is compared, too: others may plan a hunt of the same team for the same hours. */
const isPlannedBy = (userId?: number) => (hunt: HuntRecord, plan: Plan) =>
  hunt.ongoing === 0 &&
  hunt.user_id === userId &&
  hunt.team_id === plan.team_id &&
  isSameTime(hunt.start, plan.start) &&
  isSameTime(hunt.end, plan.end);

/** Plans or changes the hunt. Gives its id once the backend has it as it stands in the form. */
const savePlan =
  (
    plan: Plan,
    { attempts: earlier, huntId }: HuntForm['progress'],
    note: (progress: HuntForm['progress']) => void,
  ): Step<Promise<number | false>> =>
  async (dispatch, getState) => {
    const change = async (id: number) => (await dispatch(changeHunt(id, plan))) && id;
    if (huntId) return change(huntId);
    const { huntReducer, userReducer } = getState();
    const attempts = nextAttempts(earlier, plan, huntReducer.hunts);
    note({ attempts, isUnsure: true });
    let hunts: HuntRecord[] | false = false;
    const read = (): Step<Promise<typeof hunts>> => async () => {
      hunts = await dispatch(getHunts());
      return hunts;
    };
    const way = { create: planHunt, read, isSame: isPlannedBy(userReducer.data.id) };
    const made = await dispatch(createOnce(way, attempts));
    if (!made) {
      note({ attempts, isUnsure: hunts === false });
      return false;
    }
    note({ huntId: made.id });
    // An earlier try may have planned the hunt before the form was changed.
    return made.as === plan ? made.id : change(made.id);
  };

/** Users of the app find the invitation in their list, all others get a message. */
const invite = (person: InviteCandidateRecord, huntId: number) => {
  const account = accountOf(person);
  const method = 'sendHuntInvites';
  if (account)
    return backendOutcome(method, `hunts/send-invite/${account}/${huntId}`, 'post', { body: {} });
  const guest = { email: person.email ?? undefined, phone: person.phone ?? undefined };
  const sent = { body: guest, options: { params: guest } };
  return backendOutcome(method, `hunts/send-guest-invite/${huntId}`, 'post', sent);
};

type SavedHunt = {
  /** True when nothing is left for another try. */
  isDone: boolean;
  /** Whom the invitations have reached. Missing until the hunt itself is saved. */
  invitations?: InvitationResults;
};

/**
 * Plans or changes the hunt, then invites. What is passed to `note` is not done again by another
 * try.
 */
export const saveHunt =
  (form: HuntForm, note: Note<HuntForm>): Step<Promise<SavedHunt>> =>
  async dispatch => {
    const { ground, start, end, invitees, progress } = form;
    if (!ground) return { isDone: false };
    // The proposed values are noted, too, even if the user has left them alone: the form would
    // propose others next time.
    note({ ground, start, end });
    const plan = writePlan(form, ground);
    const payload = JSON.stringify({ params: plan });
    dispatch(logAction({ activityId: activity.huntSaved, payload }));
    const huntId = await dispatch(savePlan(plan, progress, now => note({ progress: now })));
    if (!huntId) return { isDone: false };
    dispatch(getHunts());
    if (invitees.length === 0) return { isDone: true };

    let missing = invitees;
    const settle = (invitee: InviteCandidateRecord) => {
      missing = missing.filter(one => one !== invitee);
      note({ invitees: missing });
    };
    const inviting = inviteAll(invitees, plan.name, person => invite(person, huntId), settle);
    const invitations = await dispatch(inviting);
    return { isDone: missing.length === 0, invitations };
  };
