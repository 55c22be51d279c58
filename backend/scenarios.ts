import { type CastMember, demoCast } from './world';

/** An account as the backend keeps it: the app's record of it, and what the app never sees. */
export type Account = {
  id: number;
  password: string;
  isVerified: boolean;
  profile: Record<string, unknown> & { email: string; name: string; photo: string | null };
};

/** All demo users have rated the app already, so nobody who tries it is asked to. */
const rating = { version: '1.0.0', date: '2024-09-01T10:00:00.000Z', result: true, extra: '' };

const account = (
  id: number,
  first_name: string,
  last_name: string,
  email: string,
  rest: Partial<Omit<Account, 'profile'>> & { profile?: Record<string, unknown> } = {},
): Account => ({
  id,
  password: 'forest123',
  isVerified: true,
  ...rest,
  profile: {
    id,
    user_id: id,
    name: `${first_name} ${last_name}`,
    first_name,
    last_name,
    email,
    phone: `+4670123${id}`,
    address: 'Skogsvägen 1',
    zipcode: '794 31',
    city: 'Orsa',
    country: 'SE',
    language: 'en',
    photo: null,
    icon: 'male',
    trail_color: '#CE6619',
    trail_duration: 3600,
    sharingPosition: true,
    mms_user_id: 4000 + id,
    created_at: '2024-08-01 10:00:00',
    logged: 3,
    review: JSON.stringify({ android: rating, ios: rating }),
    showed_guide_popup: 1,
    block_notifications: '',
    critical_notifications: null,
    fwd_email: null,
    ...rest.profile,
  },
});

const hunters = () => [
  account(1001, 'Demo', 'Hunter', 'demo@example.com'),
  account(1002, 'Karin', 'Holm', 'karin@example.com', { profile: { icon: 'woman_brown' } }),
  account(1003, 'Olle', 'Berg', 'olle@example.com', { profile: { icon: 'beard_rifle' } }),
  account(1004, 'New', 'Comer', 'unverified@example.com', { isVerified: false }),
  account(1005, 'Anna', 'Lind', 'anna@example.com', { profile: { icon: 'woman' } }),
  account(1006, 'Erik', 'Norberg', 'erik@example.com', { profile: { icon: 'male_dark' } }),
];

type Scenario = {
  accounts: () => Account[];
  /** The trackers and hunters who are on the map. */
  cast: CastMember[];
  isLiving: boolean;
};

/** A dog, a vehicle and a fellow hunter. */
const few = [101, 104, 201];

const scenarios = {
  /** The living hunt that `npm start` shows. */
  demo: { accounts: hunters, cast: demoCast, isLiving: true },
  /** The same people and few trackers, and nothing moves unless a test moves it. */
  still: {
    accounts: hunters,
    cast: demoCast.filter(({ id }) => few.includes(id)),
    isLiving: false,
  },
} satisfies Record<string, Scenario>;

export type ScenarioName = keyof typeof scenarios;

export const findScenario = (name: ScenarioName): Scenario => scenarios[name];
