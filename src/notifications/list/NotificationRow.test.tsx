/*
 * Renders single rows through `NotificationRow` and checks them by what a user meets: the names of
 * the buttons and switches, the calls to the handlers and the marks left in the store. `open`
 * builds the record and the store for each case, and `answering` stands in for the backend. Much
 * of it concerns incomplete or odd data, which must still leave a row that can be dismissed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { answering, InApp, signedIn } from '../../app/testKit';
import { type NotificationRecord, notificationTypes } from '../records';
import { NotificationRow } from './NotificationRow';

// Icons and rows that can be swept away need a real browser.
jest.mock('@expo/vector-icons/SimpleLineIcons', () => () => null);
jest.mock('@expo/vector-icons/MaterialCommunityIcons', () => () => null);
// Passes the row through unchanged, so the buttons found below are those of the row itself.
jest.mock('../../components/SweepRow', () => ({
  SweepRow: ({ children }: PropsWithChildren) => children,
}));

/**
 * `details` lands in `data.data`, where the readers of contents look. `more` comes last and may
 * replace any member, `data` included.
 */
const open = (type: string, details?: object, more: Partial<NotificationRecord> = {}) => {
  const store = signedIn();
  const handlers = { onPress: jest.fn(), onDismiss: jest.fn(), onMapShow: jest.fn() };
  const data = { id: 7, type, body: '', data: { data: details }, ...more } as NotificationRecord;
  const row = (active: boolean) => (
    <InApp store={store}>
      <NotificationRow
        {...handlers}
        active={active}
        isFirst
        isLast
        isDimmed={false}
        data={data}
        onMapShowGeofence={jest.fn()}
      />
    </InApp>
  );
  const { unmount, rerender } = render(row(true));
  // Renders the same element again with another `active`, so the row keeps its state instead of
  // starting afresh.
  const fold = (isFolded: boolean) => rerender(row(!isFolded));
  return { ...store, ...handlers, data, unmount, fold };
};

/**
 * The names in the order of the document. A button without a label counts as an empty text, so it
 * would still make a comparison fail.
 */
const buttons = () =>
  screen.getAllByRole('button').map(button => button.getAttribute('aria-label') ?? '');

const { hunt_status, planned_hunt_cancelled, team_update, contact_request } = notificationTypes;

it('every type shows although the backend left all out but the type', () => {
  answering({});
  // The last two aren't known types. `constructor` would find an inherited member if the rows were
  // looked up in a plain object.
  for (const type of [...Object.values(notificationTypes), 'NEWER_THAN_THE_APP', 'constructor']) {
    const { unmount } = open(type);
    expect(buttons().at(-1)).toBe('Dismiss');
    unmount();
  }
});

const place = { latitude: 61, longitude: 14 };
const members = { teamName: 'Orsa', teamMembers: [] };

// Columns: type, details, what lies beside them in `data`, and the buttons expected before
// "Dismiss".
it.each([
  [
    hunt_status,
    { status: 'start', coords: [place] },
    {},
    ['Your hunt start now', 'View checklist', 'Show on map'],
  ],
  [
    hunt_status,
    { status: 'start', coords: [place] },
    { isWatcher: true },
    ['Your hunt start now', 'Show on map'],
  ],
  [hunt_status, { status: 'paused' }, {}, ['Your hunt has been paused']],
  [
    planned_hunt_cancelled,
    { status: 'canceled_by_cron' },
    {},
    ['Your hunt was cancelled automatically'],
  ],
  [team_update, members, {}, ['New update on Orsa', 'Show more']],
  [team_update, { teamName: '' }, {}, ['Bella barked']],
  [
    contact_request,
    { requestId: '12' },
    {},
    ['New contact request', 'Decline', 'Accept', 'Show more'],
  ],
  ['HUNT_SHOT', { coords: place }, {}, ['Bella barked', 'Show on map']],
  ['HUNT_SHOT', { coords: { ...place, latitude: 0 } }, {}, ['Bella barked']],
])('%s with %j offers what fits it', (type, details, more, offered) => {
  // The title shows up where the details give no heading of their own, as with the empty team
  // name. A latitude of 0 counts as no place, so that row offers no map.
  open(type, undefined, { title: 'Bella barked', data: { ...more, data: details } });
  expect(buttons()).toEqual([...offered, 'Dismiss']);
});

// A title on the record itself goes before the translation key in the details: "Dog barks" gives
// `oldBarking` although the key tells of a geofence.
it.each([
  ['Dog barks', 'notification.geofence.titleExit', 'oldBarking'],
  [undefined, 'notification.geofence.titleExit', 'geofencePin'],
  [undefined, 'notification.huntShot.title', undefined],
] as const)('the map goes to %s (%s) and marks it as %s', (title, key, mark) => {
  answering({});
  const { getState, onMapShow } = open('GENERAL', { title: key, coords: place }, { title });
  fireEvent.click(screen.getByRole('button', { name: 'Show on map' }));
  expect(onMapShow).toHaveBeenCalledWith(place);
  const { oldBarking, geofencePin } = getState().devicesReducer;
  const marked = { oldBarking, geofencePin };
  // Just the expected mark may hold the place; the other has to stay `false`, and with `undefined`
  // both do.
  for (const [name, region] of Object.entries(marked))
    expect(region).toEqual(name === mark ? expect.objectContaining(place) : false);
});

it('asks for sharing until all is shared', async () => {
  // The device is refused at first, while sharing the position succeeds from the start.
  let isRefused = true;
  answering({
    'GET sharing/user/start/1': {},
    'GET sharing/device/start/5': () => (isRefused ? 'Bad Gateway' : {}),
  });
  const { onDismiss, data, fold } = open('HUNT_SHARING', {
    user: 1,
    devices: [{ id: 5, name: 'Bella' }],
  });
  // The asynchronous `act` lets the request and the rendering that follows it finish before the
  // next step.
  const turn = (name: string) =>
    act(async () => {
      fireEvent.click(screen.getByRole('switch', { name }));
    });
  await turn('Bella');
  await turn('Share Position');
  // Folding must not forget what was shared: the position's switch stays away after the row opens
  // again, and Bella's is still there to try once more.
  fold(true);
  fold(false);
  expect(screen.queryByRole('switch', { name: 'Share Position' })).toBeNull();
  expect(onDismiss).not.toHaveBeenCalled();
  isRefused = false;
  await turn('Bella');
  // The last missing share dismisses the notification, once and with the whole record.
  expect(onDismiss.mock.calls).toEqual([[data]]);
});
