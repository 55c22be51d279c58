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
import type { InviteeRecord } from '../../teams/records';
import { getHunts } from '../actions';
import type { HuntRecord } from '../records';
import type { HuntGroundOption } from './grounds';

/** As the backend reads it. */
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
  /** Who still lacks his invitation. */
  invitees: InviteeRecord[];
  /** How far the planning has come: another try goes on from there, for there is only one hunt. */
  progress: {
    attempts?: Attempts<Plan>;
    huntId?: number;
    /** Nobody can tell yet whether a try has planned it. */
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

/** Gives the new hunt's id. */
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

/** Others may plan a hunt of the same team for the same hours. */
const isPlannedBy = (userId?: number) => (hunt: HuntRecord, plan: Plan) =>
  hunt.ongoing === 0 &&
  hunt.user_id === userId &&
  hunt.team_id === plan.team_id &&
  isSameTime(hunt.start, plan.start) &&
  isSameTime(hunt.end, plan.end);

/** Gives the id of the hunt once it stands as it is wanted. */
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
    // An earlier try may have planned it as it was then.
    return made.as === plan ? made.id : change(made.id);
  };

/** Users of the app find their invitation in it, all others get a message. */
const invite = (person: InviteeRecord, huntId: number) => {
  const account = accountOf(person);
  const method = 'sendHuntInvites';
  if (account)
    return backendOutcome(method, `hunts/send-invite/${account}/${huntId}`, 'post', { body: {} });
  const guest = { email: person.email ?? undefined, phone: person.phone ?? undefined };
  const sent = { body: guest, options: { params: guest } };
  return backendOutcome(method, `hunts/send-guest-invite/${huntId}`, 'post', sent);
};

type SavedHunt = {
  /** Nothing is left for another try. */
  isDone: boolean;
  /** Whom the invitations have reached, once the hunt itself is saved. */
  invitations?: InvitationResults;
};

/** Plans or changes the hunt, then invites. What it notes is not done again by another try. */
export const saveHunt =
  (form: HuntForm, note: Note<HuntForm>): Step<Promise<SavedHunt>> =>
  async dispatch => {
    const { ground, start, end, invitees, progress } = form;
    if (!ground) return { isDone: false };
    // The user may have left them as they were, but the form would begin with others next time.
    note({ ground, start, end });
    const plan = writePlan(form, ground);
    const payload = JSON.stringify({ params: plan });
    dispatch(logAction({ activityId: activity.huntSaved, payload }));
    const huntId = await dispatch(savePlan(plan, progress, now => note({ progress: now })));
    if (!huntId) return { isDone: false };
    dispatch(getHunts());
    if (invitees.length === 0) return { isDone: true };

    let missing = invitees;
    const settle = (invitee: InviteeRecord) => {
      missing = missing.filter(one => one !== invitee);
      note({ invitees: missing });
    };
    const inviting = inviteAll(invitees, plan.name, person => invite(person, huntId), settle);
    const invitations = await dispatch(inviting);
    return { isDone: missing.length === 0, invitations };
  };
