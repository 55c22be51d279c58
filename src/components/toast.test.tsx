/*
 * Mounts two toast hosts, as an app with an open dialog does, and closes the later one while an
 * error shows.
 */
import { act, render } from '@testing-library/react';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { showSomethingWrong, ToastHost } from './toast';

it('is said once, also when the dialog over which it shows is closed', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const host = (
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ToastHost />
    </SafeAreaInsetsContext.Provider>
  );
  const app = render(host);
  const dialog = render(host);
  act(showSomethingWrong);
  // Unmounting passes the same toast object to `showToast` again, which therefore shows it without
  // a second announcement.
  act(dialog.unmount);
  expect(app.container.textContent).toContain('Something went wrong.');
  expect(say.mock.calls).toEqual([['Error. Something went wrong.']]);
});
