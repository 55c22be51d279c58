/*
 * Checks that a component reading the store inside `WhileSeen` is left alone while nobody can see
 * it, and catches up in a single draw afterwards. Both ways of being out of sight take the same
 * steps: the app state reaches it through `InApp`, the focus through the mocked `useIsFocused`.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import type { AppStateStatus } from 'react-native';
import { InApp, signedIn } from '../app/testKit';
import { useAppSelector } from '../store/hooks';
import { setUserSpeed } from '../tracking/setters';
import { WhileSeen } from './WhileSeen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));

const draw = jest.fn();
const Speed = () => {
  const speed = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.userSpeed);
  draw();
  return <p>{speed}</p>;
};

it.each<[string, AppStateStatus, boolean]>([
  ['in the pocket', 'background', true],
  ['below another screen', 'active', false],
])('draws nothing %s, and the latest once when it is looked at again', (_, appState, isFocused) => {
  const store = signedIn();
  // One element for all renders: React skips it when `ui` is rendered again, so `draw` counts only
  // what the store causes.
  const content = <Speed />;
  const ui = (state: AppStateStatus) => (
    <InApp store={store} appState={state}>
      <WhileSeen>{content}</WhileSeen>
    </InApp>
  );
  const walk = (...speeds: number[]) => {
    // Each change gets its own `act`, or React could draw several at once.
    for (const speed of speeds) act(() => void store.dispatch(setUserSpeed(speed)));
  };
  jest.mocked(useIsFocused).mockReturnValue(true);
  const { rerender } = render(ui('active'));
  walk(1);
  expect(screen.getByText('1')).toBeTruthy();

  jest.mocked(useIsFocused).mockReturnValue(isFocused);
  rerender(ui(appState));
  draw.mockClear();
  walk(2, 3, 4);
  expect(draw).not.toHaveBeenCalled();

  jest.mocked(useIsFocused).mockReturnValue(true);
  rerender(ui('active'));
  expect(screen.getByText('4')).toBeTruthy();
  expect(draw).toHaveBeenCalledTimes(1);
});
