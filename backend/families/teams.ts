/*
 * Answers a signed-in user's requests about teams. Each handler that needs a team looks it up in
 * what `teamsOf` gives for the model. Joining pushes into that team's `memberIds` in place, which
 * counts on `teamsOf` giving the same list again. Membership decides what a user sees, but the ids
 * themselves are left out of the team list.
 */
import type { Model } from '../model';
import { data, done, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';

type Team = {
  id: number;
  name: string;
  photo: string | null;
  /** The leader, who is a member, too. */
  user_id: number;
  memberIds: number[];
};

export const teamsOf = createState((_model: Model): Team[] => [
  {
    id: 601,
    name: 'Orsa hunting team',
    photo: null,
    user_id: 1001,
    memberIds: [1001, 1002, 1003],
  },
]);

const list = ({ model, user }: SignedInCall) =>
  data(
    teamsOf(model)
      .filter(({ memberIds }) => memberIds.includes(user.id))
      .map(({ memberIds: _, ...team }) => team),
  );

const members = ({ model, user, params }: SignedInCall) => {
  // An unknown id and a team the user isn't in both end in an empty list, not an error. An id that
  // is no number becomes NaN, which equals nothing.
  const { memberIds = [] } = teamsOf(model).find(({ id }) => id === Number(params.id)) ?? {};
  const seen = memberIds.includes(user.id) ? memberIds : [];
  return data(
    model.accounts
      .filter(({ id }) => seen.includes(id))
      .map(({ id, profile: { name, photo, icon, email, phone } }) => ({
        ...{ id, name, photo, icon, email, phone },
      })),
  );
};

/** By the team's code. */
const join = ({ model, user, params }: SignedInCall) => {
  const team = teamsOf(model).find(({ id }) => id === Number(params.id));
  if (!team) return reply({ status: 404 });
  if (team.memberIds.includes(user.id)) return reply({ status: 403 });
  team.memberIds.push(user.id);
  return done;
};

export const teams = [
  route('GET', 'team', list),
  route('POST', 'team/join/:id', join),
  route('GET', 'team/shared', () => data([])),
  route('GET', 'team/invites', () => data([])),
  route('GET', 'team/:id/users', members),
  route('GET', 'team/pending/:id', () => data([])),
];
