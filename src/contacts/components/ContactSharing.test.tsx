import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { answering, InApp, signedIn } from '../../app/testKit';
import { notSharedDevices$ } from '../../devices/selectors';
import { setDevices } from '../../devices/setters';
import { useAppSelector } from '../../store/hooks';
import { ContactSharing } from './ContactSharing';

type Props = { onClose: () => void };

const Prompt = ({ onClose }: Props) => (
  <ContactSharing
    isVisible
    devices={useAppSelector(notSharedDevices$)}
    sharingType="both"
    onClose={onClose}
  />
);

const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('switch', { name })));

it('stays until both the phone and the dog are shared; a refused one can be tried again', async () => {
  let isRefused = true;
  answering({
    'GET sharing/device/start/5': () => (isRefused ? 'no' : { status: 200 }),
    'GET sharing/user/start/1': { status: 200 },
  });
  const store = signedIn({ id: 1, sharingPosition: false });
  store.dispatch(
    setDevices([{ id: 5, name: 'Rex', myDevice: true, hunter: false, sharingPosition: false }]),
  );
  const onClose = jest.fn();
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <InApp store={store}>
        <Prompt onClose={onClose} />
      </InApp>
    </SafeAreaInsetsContext.Provider>,
  );
  await press('Rex');
  await press('Share your position');
  expect(store.getState().userReducer.data.sharingPosition).toBe(true);
  expect(onClose).not.toHaveBeenCalled();
  isRefused = false;
  await press('Rex');
  expect(onClose).toHaveBeenCalledTimes(1);
});
