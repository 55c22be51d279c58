/*
 * Checks that a phone number written in four different ways leads to the same two people. A guest
 * is first invited under his full number; then the address book call, a second invitation and the
 * user search each get the other spelling.
 */
import { start } from '../testKit';

const [demo, karin] = [1001, 1002];
const [guestNumber, karinsNumber] = ['+46709876543', '+46701231002'];

it.each([
  ['+46 70-987 65 43', '+46 (0)70 123 10 02'],
  ['46709876543', '46701231002'],
  ['0046709876543', '0046701231002'],
  ['070-987 65 43', '070-123 10 02'],
])('finds people by their numbers, written as %s', async (guest, user) => {
  const { ask } = start();
  await ask(demo, 'POST contacts/guest', { body: { contact: guestNumber, type: 'phone' } });
  const contacts = [guest, user].map(phone => ({ phones: [phone] }));
  expect((await ask(demo, 'POST contacts/phone', { body: { contacts } })).data).toMatchObject([
    { isUser: false, guest: true, invited: true },
    { isUser: true, id: karin },
  ]);
  const again = { contact: guest, type: 'phone' };
  // The differently written number is recognised as the guest already invited, which the body's
  // code 204 tells.
  expect(await ask(demo, 'POST contacts/guest', { body: again })).toMatchObject({ code: 204 });
  expect(await ask(demo, 'POST users/search', { body: { pattern: user } })).toMatchObject({
    data: [{ phone: karinsNumber }],
  });
});
