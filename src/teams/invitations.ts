import { backendOutcome } from '../api/backendOutcome';
import type { InvitationResults } from '../components/InvitationResult';
import { showToast, toastConfigs } from '../components/toast';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { getTeams, teamAcceptInvite } from './actions';
import type { InviteCandidateRecord, TeamInviteRecord, TeamRecord } from './records';

/** The reason shown for an invitation that got no answer. */
const NOT_SENT = 409;

/** True for a status that has a text of ours. Error pages of servers on the way have others. */
const isKnown = (status?: number): status is number =>
  status === 200 || Object.hasOwn(i18n.texts('manageHunters.error'), String(status));

/** Sends all invitations at once and tells whom they have reached, in the order of the invitees. */
export const inviteAll =
  (
    invitees: InviteCandidateRecord[],
    /** The name of the team or hunt. */
    team: string,
    invite: (invitee: InviteCandidateRecord) => Step<Promise<number | undefined>>,
    /**
     * Called for each invitee who was reached or refused, as another try could do no more for him.
     */
    settle?: (invitee: InviteCandidateRecord) => void,
  ): Step<Promise<InvitationResults>> =>
  async dispatch => {
    const send = async (invitee: InviteCandidateRecord) => {
      const status = await dispatch(invite(invitee));
      if (isKnown(status)) settle?.(invitee);
      const reason = isKnown(status) ? status : NOT_SENT;
      return { contact: invitee.phone || invitee.email || invitee.name, reason, team };
    };
    const outcomes = await Promise.all(invitees.map(send));
    return {
      success: outcomes.filter(({ reason }) => reason === 200),
      failure: outcomes.filter(({ reason }) => reason !== 200),
    };
  };

/**
 * Writes an e-mail address or phone number into a call's path. The backend expects a leading "+" as
 * it is.
 */
const inAddress = (contact: string) => encodeURIComponent(contact).replace(/^%2B/, '+');

export const sendTeamInvites = (
  invitees: InviteCandidateRecord[],
  { id, name }: Pick<TeamRecord, 'id' | 'name'>,
  settle?: (invitee: InviteCandidateRecord) => void,
) => {
  const invite = ({ email, phone }: InviteCandidateRecord) => {
    const [to, at] = [email ?? '', phone ?? ''].map(inAddress);
    const path = `team/send-invite?email=${to}&phone=${at}&teamId=${id}`;
    return backendOutcome('sendInvites', path, 'get');
  };
  return inviteAll(invitees, name, invite, settle);
};

/**
 * Tells a user who has left the form whom his invitations have not reached, as he won't see the
 * list.
 */
export const tellUndelivered = ({ failure }: InvitationResults) => {
  if (failure.length === 0) return;
  showToast({
    ...toastConfigs.error,
    title: i18n.t('manageHunters.unableToDeliver'),
    textBody: failure.map(({ contact }) => contact).join(', '),
    visibilityTime: 5000,
  });
};

/** The inviting team once the user belongs to it, false if he does not, nothing when nobody knows. */
type Joined = TeamRecord | false | undefined;

/** Accepts an invitation. */
export const acceptInvite =
  ({ id, team_id, team_name, photo }: TeamInviteRecord): Step<Promise<Joined>> =>
  async dispatch => {
    const isAccepted = await dispatch(teamAcceptInvite(id));
    const teams = await dispatch(getTeams());
    // The list got lost, but the invitation may have been accepted all the same.
    if (!teams) return isAccepted && { id: team_id, name: team_name, photo, user_id: 0 };
    return teams.find(team => team.id === team_id) ?? false;
  };
