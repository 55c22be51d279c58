import { backendOutcome } from '../api/backendOutcome';
import type { InvitationResults } from '../components/InvitationResult';
import type { Step } from '../store/types';
import type { InviteeRecord, TeamRecord } from './records';

/** What stands for an invitation that got no answer. */
const NOT_SENT = 409;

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
      const reason = (await dispatch(backendOutcome('sendInvites', path, 'get'))) ?? NOT_SENT;
      return { contact: phone || email || '', reason, team: name };
    };
    const outcomes = await Promise.all(invitees.map(invite));
    return {
      success: outcomes.filter(({ reason }) => reason === 200),
      failure: outcomes.filter(({ reason }) => reason !== 200),
    };
  };
