/*
 * Takes `EmptyList` from its spinner to an error line and on to the given text, as the read of the
 * teams first fails and then succeeds.
 */
import { act, render, screen } from '@testing-library/react';
import { answering, InApp, signedIn } from '../app/testKit';
import { getTeams } from '../teams/actions';
import { EmptyList } from './EmptyList';

const none = 'No teams';

it('says that there is nothing once the backend has said so', async () => {
  const store = signedIn();
  render(
    <InApp store={store}>
      <EmptyList read="getTeams">{none}</EmptyList>
    </InApp>,
  );
  expect(screen.getByRole('progressbar')).toBeTruthy();
  answering({ 'GET team': 'Bad Gateway' });
  await act(() => store.dispatch(getTeams()));
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  // An empty list is an answer too, and it replaces the earlier failure.
  answering({ 'GET team': { data: [] } });
  await act(() => store.dispatch(getTeams()));
  expect(screen.getByText(none)).toBeTruthy();
});
