/*
 * Drives saveHunt through whole tries against canned backend answers and checks the requests it
 * sends, its result and what it notes for the next try. The notes matter most: they decide whether
 * a later try changes a hunt that exists or plans one.
 */
import { answering, signedIn } from '../../app/testKit';
import { fromPhone, guest } from '../../teams/participants/invitees';
import { type HuntForm, saveHunt } from './saveHunt';

/**
 * The start has half a second on purpose. The plan is written with toUTCString, which drops it, so
 * 06:00:00.500 still equals the stored 06:00:00 when hunts are compared.
 */
const form: HuntForm = {
  ground: { id: 7, name: 'Orsa', team_id: 5 },
  start: new Date('2027-10-12T06:00:00.500Z'),
  end: new Date('2027-10-12T12:00:00Z'),
  description: 'Åsa & co',
  isPublic: false,
  invitees: [],
  progress: {},
};

/**
 * Differs from the form's plan in nothing but the planner, so user_id alone decides whether a
 * listed hunt counts as the user's own.
 */
const hunt = (id: number, user_id: number) => ({
  ...{ id, name: 'Orsa', team_id: 5, user_id, ongoing: 0 },
  ...{ start: '2027-10-12 06:00:00', end: '2027-10-12 12:00:00' },
});

/** Plans a hunt in several tries; each goes on from what the last one has noted. */
const planning = () => {
  const store = signedIn({ id: 1 });
  let noted: Partial<HuntForm> = {};
  return (values: Partial<HuntForm> = {}) => {
    const note = (part: Partial<HuntForm>) => {
      noted = { ...noted, ...part };
    };
    // Later spreads win: the values of this try override what was noted, and the notes override
    // the blank form.
    return store.dispatch(saveHunt({ ...form, ...noted, ...values }, note));
  };
};

const writes = (calls: string[]) => calls.filter(call => !call.startsWith('GET '));

// Hunt 8 has the same team and hours but belongs to user 2, so the first try must not take it for
// its own.
it('changes the hunt that an unanswered try has planned, and no hunt of others', async () => {
  const save = planning();
  answering({ 'GET hunts': { data: [hunt(8, 2)] } });
  expect(await save()).toEqual({ isDone: false });

  // Hunt 9 is user 1's and matches the earlier attempt. That attempt was not public and the form
  // now is, so the hunt found is changed with a PUT instead of being planned again.
  const { asked, requests } = answering({
    'GET hunts': { data: [hunt(8, 2), hunt(9, 1)] },
    'PUT hunts/9': { status: 200 },
  });
  expect(await save({ isPublic: true })).toEqual({ isDone: true });
  expect(writes(asked())).toEqual(['PUT hunts/9']);
  expect(requests.find(({ call }) => call === 'PUT hunts/9')?.body).toBe(
    'name=Orsa&description=%C3%85sa%20%26%20co&team_id=5' +
      '&start=Tue%2C%2012%20Oct%202027%2006%3A00%3A00%20GMT' +
      '&end=Tue%2C%2012%20Oct%202027%2012%3A00%3A00%20GMT&public=1',
  );
});

// The third invitee has record id 12 and account 57; the invitation has to go to 57. Guests get
// the same fields in the query and in the body.
it('invites users of the app there, and others by what is known of them', async () => {
  const entry = { name: 'Olle', phone: '+46701112233', record_id: '12', isUser: false };
  const { requests } = answering({ 'POST hunts': { status: 200, data: { id: 9 } } });
  await planning()({
    invitees: [
      guest('+46701234567', 'phone'),
      fromPhone(entry),
      fromPhone({ ...entry, isUser: true, id: 12, user: { id: 57 } }),
    ],
  });
  const sent = requests.filter(({ call }) => call.includes('invite'));
  expect(sent.map(({ call, query, body }) => [call, query, body])).toEqual([
    [
      'POST hunts/send-guest-invite/9',
      { email: '', phone: '+46701234567' },
      { email: '', phone: '+46701234567' },
    ],
    ['POST hunts/send-guest-invite/9', { phone: '+46701112233' }, { phone: '+46701112233' }],
    ['POST hunts/send-invite/57/9', {}, {}],
  ]);
});

// Both tries fail. What differs is the list of hunts read afterwards: an empty list shows that
// nothing was planned, while a failed read leaves it open.
it.each([
  ['that was refused is free to take another ground', { status: 403 }, { data: [] }, false],
  [
    'that may have been planned keeps its ground',
    new Error('Network Error'),
    new Error('Network Error'),
    true,
  ],
])('a hunt %s', async (_, answer, hunts, isUnsure) => {
  answering({ 'POST hunts': answer, 'GET hunts': hunts });
  const note = jest.fn();
  await signedIn().dispatch(saveHunt(form, note));
  // Earlier calls note the form's values and a provisional isUnsure of true, so only the last call
  // tells the outcome.
  expect(note.mock.lastCall).toEqual([{ progress: expect.objectContaining({ isUnsure }) }]);
});
