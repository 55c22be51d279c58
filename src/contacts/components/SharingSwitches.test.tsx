/*
 * Tests the switches for full access against a real store and a faked backend. `open` fills the
 * store, renders the switches and returns a list in which the fake handlers note each right that
 * is ended. The tests press by role and label, then check that list and what is still on the
 * screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { answering, InApp, signedIn } from '../../app/testKit';
import type { DeviceRecord } from '../../devices/records';
import { setDevices } from '../../devices/setters';
import { useAppSelector } from '../../store/hooks';
import type { ContactRecord } from '../records';
import { setActiveContact, setActiveContactAdminDevices } from '../setters';
import { contactPeer } from '../sharing';
import { SharingSwitches } from './SharingSwitches';

jest.mock('@expo/vector-icons/MaterialCommunityIcons', () => () => null);
jest.mock('@expo/vector-icons/SimpleLineIcons', () => () => null);

/**
 * The settings id differs from the tracker's id, 71 for dog 1, so a mix-up of the two would show
 * in the results.
 */
const dog = (id: number, name: string, sharingPosition: boolean) =>
  ({
    id,
    name,
    sharingPosition,
    myDevice: true,
    hunter: false,
    data: { id: 70 + id },
  }) as DeviceRecord;

/**
 * Reads the rights from the store, so the switches follow when a right is taken back.
 */
const Switches = () => (
  <SharingSwitches
    seesMe
    seesDogs
    peer={contactPeer({ contact_user_id: 5, name: 'Eva' }, () => true)}
    controlled={useAppSelector(state => state.contactsReducer.activeContactAdminDevices)}
  />
);

/** Shows the switches for a contact who may command the `given` trackers. */
const open = (devices: DeviceRecord[], given: number[]) => {
  const ended: string[] = [];
  // Each right gets its own route, with the contact's user id 5 and not the contact id 9. Ending
  // one also shrinks `given`, so a later request for the list gets only what is left.
  answering({
    'GET sharing/admin/devices': () => ({ data: given }),
    ...Object.fromEntries(
      given.map(id => [
        `GET sharing/admin/end/${id}/5`,
        () => {
          ended.push(String(id));
          given = given.filter(other => other !== id);
          return { status: 200 };
        },
      ]),
    ),
  });
  const store = signedIn({ id: 1, sharingPosition: true });
  store.dispatch(setDevices(devices));
  store.dispatch(setActiveContact({ id: 9, contact_user_id: 5, name: 'Eva' } as ContactRecord));
  store.dispatch(setActiveContactAdminDevices(given));
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <InApp store={store}>
        <Switches />
      </InApp>
    </SafeAreaInsetsContext.Provider>,
  );
  // The same array is filled by later presses, so a test can read it after each one.
  return ended;
};

/**
 * The async `act` lets promises started by the click settle before the test goes on.
 */
const press = (role: string, name: string) =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })));

it('full access to a dog that is no longer shared can be seen and taken back', async () => {
  const ended = open([dog(1, 'Rex', false), dog(2, 'Bella', true), dog(3, 'Zita', false)], [71]);
  await press('button', 'Allow full access');
  // Leaves out the two switches that come before the trackers. Zita is missing because she is
  // neither shared nor among the given rights.
  const shown = screen.getAllByRole('switch').slice(2);
  expect(
    shown.map(each => ['aria-label', 'aria-checked'].map(name => each.getAttribute(name))),
  ).toEqual([
    ['Rex', 'true'],
    ['Bella', 'false'],
  ]);
  await press('switch', 'Rex');
  expect(ended).toEqual(['71']);
});

it('the one switch for full access ends all that is given', async () => {
  // With one tracker there is a single switch, on because something is given. 99 belongs to no
  // tracker here, yet switching off must end it too.
  const ended = open([dog(1, 'Rex', false)], [71, 99]);
  await press('switch', 'Allow full access');
  expect(ended).toEqual(['71', '99']);
  // With no right left and Rex not shared, there is nothing to switch.
  expect(screen.queryByRole('switch', { name: 'Allow full access' })).toBeNull();
});
