import { tellOfHuntInvite, tellOfStatus } from './huntNews';
import type { Model } from './model';
import { contactsOf, tellOfRequest } from './routes/contacts';
import { huntsOf, isAhead } from './routes/hunts';
import { teamInvitesOf, tellOfInvite } from './routes/teamInvites';

/**
 * Notifies the demo users of what they find at the start: invitations, contact requests, a hunt
 * under way.
 */
export const tellWhatWaits = (model: Model) => {
  for (const invite of teamInvitesOf(model)) tellOfInvite(model, invite);
  for (const tie of contactsOf(model).ties) if (!tie.isAccepted) tellOfRequest(model, tie);
  for (const hunt of huntsOf(model).filter(isAhead)) {
    for (const invite of hunt.invites) tellOfHuntInvite(model, hunt, invite);
    if (hunt.ongoing === 1) tellOfStatus(model, hunt, 'start');
  }
};
