/*
 * Renders the hook with Karin's credentials stored for the finger, and counts the prompts. By
 * itself the hook asks unless unsent things wait and the form names somebody else; a direct call
 * of signInByFinger asks in every case.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { InApp, newStore } from '../../app/testKit';
import { biometrics } from '../../platform/biometrics';
import { KEYCHAIN_SERVICES, setBiometryCredentials } from '../credentials';
import { setUnsentOf } from '../setters';
import { useFingerLogin } from './useFingerLogin';

it.each([
  ['anna@example.com', 0, 1],
  ['karin@example.com', 1, 1],
  ['anna@example.com', 1, 0],
])(
  "with %s in the form, and unsent things of user %d, Karin's finger is asked for %d times",
  async (username, userId, times) => {
    // Not awaited: the hook's reads queue behind this write and so find it done.
    setBiometryCredentials('karin@example.com', 'forest123', KEYCHAIN_SERVICES.BIOMETRICS);
    const prompt = jest.spyOn(biometrics, 'prompt').mockResolvedValue('cancelled');
    // Spying again on a method that is already spied on gives the same mock, so calls of an
    // earlier case would count here too.
    prompt.mockClear();
    const store = newStore(setUnsentOf(userId));
    const { result } = renderHook(() => useFingerLogin(username, jest.fn()), {
      wrapper: ({ children }) => <InApp store={store}>{children}</InApp>,
    });
    await waitFor(() => expect(result.current.isOffered).toBe(true));
    expect(prompt).toHaveBeenCalledTimes(times);
    await act(() => result.current.signInByFinger());
    expect(prompt).toHaveBeenCalledTimes(times + 1);
  },
);
