/*
 * Sends two failing requests in a row and counts the messages shown: first for a user who stays,
 * then for one who signs out meanwhile, and last for the next user.
 */
import Toast from 'react-native-toast-message';
import { storeUser } from '../account/setters';
import { answering, signedIn } from '../app/testKit';
import { showFailure } from '../components/toast';
import { signedOut } from '../store/makeReducer';
import { backendSend } from './backendSend';

it('tells nobody how the requests of a former user went, nor what came of that', async () => {
  const show = jest.spyOn(Toast, 'show').mockReturnValue(undefined);
  const store = signedIn();
  answering({});
  const send = (path: string) => store.dispatch(backendSend({ method: 'test', path }));
  const sendTwo = async () => {
    if (!(await send('one'))) showFailure('error');
    if (!(await send('two'))) showFailure('error');
  };
  await sendTwo();
  expect(show).toHaveBeenCalledTimes(2);

  // Not awaited, so the user changes while the first request is under way. The second begins after
  // that, yet must stay silent, too.
  const late = sendTwo();
  store.dispatch(signedOut());
  store.dispatch(storeUser({ id: 2 }));
  await late;
  expect(show).toHaveBeenCalledTimes(2);
  // The mark of a former user is taken back by a timer; this later one lets it run first.
  await new Promise(resolve => setTimeout(resolve));
  await sendTwo();
  expect(show).toHaveBeenCalledTimes(4);
});
