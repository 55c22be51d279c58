import { backendOutcome } from '../api/backendOutcome';
import type { InvitationResults } from '../components/InvitationResult';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { getTeams, teamAcceptInvite } from './actions';
import type { InviteeRecord, TeamInviteRecord, TeamRecord } from './records';

/** What stands for an invitation that got no answer. */
const NOT_SENT = 409;

/** An error page of a server on the way has a status, too, but no text of ours. */
const isKnown = (status?: number): status is number =>
  status === 200 || Object.hasOwn(i18n.texts('manageHunters.error'), String(status));

/** The backend reads a leading "+" as it is. */
const inAddress = (contact: string) => encodeURIComponent(contact).replace(/^%2B/, '+');

/** Invites all at once and tells, in their order, whom the invitation reached. */
export const sendTeamInvites =
  (
    invitees: InviteeRecord[],
    { id, name }: Pick<TeamRecord, 'id' | 'name'>,
  ): Step<Promise<InvitationResults>> =>
  async dispatch => {
    const invite = async ({ email, phone }: InviteeRecord) => {
      const [to, at] = [email ?? '', phone ?? ''].map(inAddress);
      const path = `team/send-invite?email=${to}&phone=${at}&teamId=${id}`;
      const status = await dispatch(backendOutcome('sendInvites', path, 'get'));
      const reason = isKnown(status) ? status : NOT_SENT;
      return { contact: phone || email || '', reason, team: name };
    };
    const outcomes = await Promise.all(invitees.map(invite));
    return {
      success: outcomes.filter(({ reason }) => reason === 200),
      failure: outcomes.filter(({ reason }) => reason !== 200),
    };
  };

/** Gives the inviting team once the user belongs to it, else false. */
export const acceptInvite =
  ({ id, team_id, team_name, photo }: TeamInviteRecord): Step<Promise<TeamRecord | false>> =>
  async dispatch => {
    const isAccepted = await dispatch(teamAcceptInvite(id));
    const teams = await dispatch(getTeams());
    // Only one of the two answers may have been lost.
    if (!teams) return isAccepted && { id: team_id, name: team_name, photo, user_id: 0 };
    return teams.find(team => team.id === team_id) ?? false;
  };
