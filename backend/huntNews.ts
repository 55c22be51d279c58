/*
 * Composes the notifications about a hunt and passes them to notify, one user at a time. Each
 * function takes the hunt as it is now, looks up its team or ground in the model where the message
 * needs them, and puts them into the details of the row. Whoever caused the news is left out where
 * the news goes to all people of a hunt.
 */
import { readCorners } from '../src/resources/utils/geometry';
import { areasOf } from './areas';
import type { HuntInvite, TeamHunt } from './demo/hunts';
import type { Account, Model } from './model';
import { notify } from './routes/notifications';
import { findTeam, teamInNews } from './routes/teams';

/**
 * Undefined when the team can't be found. Spreading that into details adds nothing, so most
 * callers needn't check.
 */
const teamOf = (model: Model, { team_id }: TeamHunt) => {
  const team = findTeam(model, team_id);
  return team && teamInNews(model, team);
};

/**
 * Undefined when no area has the hunt's geofence id.
 */
const groundOf = (model: Model, { geofence_id }: TeamHunt) =>
  areasOf(model).find(({ id }) => id === geofence_id);

const words = { start: 'start now', end: 'has ended!' };

/** Tells all who hunt or look on that the hunt starts or ends, except the leader, who did it. */
export const tellOfStatus = (model: Model, hunt: TeamHunt, status: keyof typeof words) => {
  // The hunt's user_id is its leader; the user_id of each entry in people is a recipient.
  const { name, team_id, user_id: leaderId, people } = hunt;
  const ground = groundOf(model, hunt);
  const coords = ground && readCorners(ground.area);
  // Without a ground the hunt's own name stands in for the place, and coords stays undefined.
  const location = ground?.name ?? name;
  const details = { status, teamId: team_id, coords, location, ...teamOf(model, hunt) };
  // Watchers are told as well, with isWatcher set; for hunters it is undefined rather than false.
  for (const { user_id, watcher } of people)
    if (user_id !== leaderId)
      notify(model, user_id, {
        push: 'HUNT_STATUS',
        title: `Your hunt ${words[status]}`,
        body: name,
        row: { isWatcher: watcher || undefined, details },
      });
};

/**
 * Reminds hunters who don't share their own position or their dogs': the others wouldn't see them.
 */
export const askToShare = (model: Model, { people, name }: TeamHunt) => {
  for (const { user_id, watcher } of people) {
    const profile = model.accounts.find(({ id }) => id === user_id)?.profile;
    // A Korvalun Kallo doesn't count as hidden, whatever its sharing is set to.
    const hidden = model.live.trackers.filter(
      ({ ownerId, model: kind, sharingPosition }) =>
        ownerId === user_id && kind !== 'Korvalun Kallo' && !sharingPosition,
    );
    // Set when the hunter's own position is not shared, which includes an account that isn't
    // found.
    const user = profile?.sharingPosition ? undefined : user_id;
    // One reason is enough: a hunter who shares his position but has one hidden dog is reminded,
    // with user undefined and that dog in devices. Watchers are never reminded.
    if (watcher || !(user || hidden.length)) continue;
    notify(model, user_id, {
      push: 'HUNT_SHARING',
      title: 'Device sharing is off',
      body: name,
      row: { details: { user, devices: hidden.map(({ id, name }) => ({ id, name })) } },
    });
  }
};

export const tellOfHuntInvite = (model: Model, hunt: TeamHunt, invite: HuntInvite) => {
  const { id, user_id } = invite;
  const team = teamOf(model, hunt);
  // An invite without a user id has nobody to notify here, and the text needs the team's name.
  if (!team || !user_id) return;
  notify(model, user_id, {
    push: 'PLANNED_HUNT_INVITATION',
    title: 'New hunt invitation',
    body: `${team.teamName} invited you to a hunt`,
    row: { details: { ...team, inviteId: id } },
    // A function, so that it judges the hunt and the invite at the time it is called. The invite
    // is compared by identity: a copy put in its place in hunt.invites would count as closed.
    isOpen: () => hunt.ongoing >= 0 && !invite.isDeclined && hunt.invites.includes(invite),
  });
};

export const tellOfCancelling = (model: Model, hunt: TeamHunt) => {
  const team = teamOf(model, hunt);
  for (const { user_id } of hunt.people)
    if (user_id !== hunt.user_id)
      notify(model, user_id, {
        push: 'PLANNED_HUNT_CANCELLED',
        title: 'Your hunt got cancelled',
        body: hunt.name,
        row: { details: team },
      });
};

/** Tells the others in a planned hunt what a user did. */
export const tellOfChange = (model: Model, hunt: TeamHunt, by: Account, did: string) => {
  // The news carries the name, photo and icon of the one who made the change, not of the leader.
  const { name, photo, icon } = by.profile;
  for (const { user_id } of hunt.people)
    if (user_id !== by.id)
      notify(model, user_id, {
        push: 'PLANNED_HUNT_UPDATE',
        title: `${hunt.name}: hunt update`,
        body: `${name} ${did}`,
        row: { details: { ...teamOf(model, hunt), user: { photo, icon } } },
      });
};
