/*
 * Renders the list of steps, the drop-down and the hook for the watch, and checks what a user
 * would see or a caller would get. The two components stand alone, while the hook needs the app's
 * wrapper with a signed-in store.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { InApp, signedIn } from '../../app/testKit';
import { Text } from '../../components/Text';
import { watchCompanion } from '../../platform/watchCompanion';
import { CheckList } from './CheckList';
import { DropDown } from './DropDown';
import { useCiq } from './useCiq';

// Icons load their font, which a test has none of.
jest.mock('@expo/vector-icons/MaterialCommunityIcons', () => () => null);
jest.mock('@expo/vector-icons/SimpleLineIcons', () => () => null);

jest.mock('../../api/note');

// In the first row the list ends at "two", the first open step, so "three" is absent although it
// is done. In the second the hint of "three" stays, as its hideHintOnComplete is false.
test.each([
  { done: [true, false, true], shown: 'one, two, hint of two' },
  { done: [true, true, true], shown: 'one, two, three, hint of three, all set' },
])('steps that are done ($done) show $shown', ({ done, shown }) => {
  const data = ['one', 'two', 'three'].map((title, place) => ({
    title,
    complete: done[place],
    hintComponent: <Text>{`hint of ${title}`}</Text>,
    hideHintOnComplete: title !== 'three',
  }));
  render(<CheckList data={data} spaceBetweenItems={35} successComponent={<Text>all set</Text>} />);
  // Matches the hints as well, but not step numbers such as "2.".
  const texts = screen.getAllByText(/one|two|three|all set/).map(text => text.textContent);
  expect(texts.join(', ')).toBe(shown);
});

test('a drop-down reports what is chosen and offers the others', () => {
  const heard = jest.fn();
  const watches = [{ name: 'Fenix' }, { name: 'Instinct' }];
  render(
    <DropDown
      data={watches}
      value={{ name: 'Fenix' }}
      nameExtractor={watch => watch.name}
      onSelect={heard}
    />,
  );
  const rows = () => screen.getAllByRole('button').map(row => row.textContent);
  expect(rows()).toEqual(['Fenix']);
  fireEvent.click(screen.getByText('Fenix'));
  fireEvent.click(screen.getByText('Instinct'));
  expect(heard.mock.calls).toEqual([[{ name: 'Instinct' }]]);
  // The list has folded after the pick, so the text is found once, in the upper row, and the press
  // unfolds the list again.
  fireEvent.click(screen.getByText('Instinct'));
  expect(rows()).toEqual(['Instinct', 'Fenix']);
});

test('the link to a watch tells what failed, and asks for no app that the build does not name', async () => {
  const asked = jest.spyOn(watchCompanion, 'appInfo');
  const store = signedIn();
  const { result } = renderHook(useCiq, {
    wrapper: ({ children }) => <InApp store={store}>{children}</InApp>,
  });
  // Waits until the connection that starts on mounting has failed, so that its error can't
  // overwrite the one checked below.
  await waitFor(() => expect(result.current.error).toContain('can not talk to watches'));
  const info = () => result.current.callGetApplicationInfo();
  await act(() => expect(info()).rejects.toThrow('CIQ_APP_ID'));
  expect(result.current.error).toContain('CIQ_APP_ID');
  // The missing id throws while the argument is worked out, before the companion is called.
  expect(asked).not.toHaveBeenCalled();
});
