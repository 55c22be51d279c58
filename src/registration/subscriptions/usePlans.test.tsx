/*
 * Checks that usePlans holds on to the plans it has read when a later reading fails, and that one
 * of them can still be forgotten afterwards.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { answering, InApp, signedIn } from '../../app/testKit';
import { usePlans } from './usePlans';

it('keeps the plans that are left when they cannot be read anew', async () => {
  const plans = ['1', '2'].map(imei => ({ imei }));
  answering({ 'GET plans/api-subscription': { statusCode: 200, data: plans } });
  const store = signedIn({ id: 1, mms_user_id: 7 });
  const { result } = renderHook(usePlans, {
    wrapper: ({ children }) => <InApp store={store}>{children}</InApp>,
  });
  await waitFor(() => expect(result.current.list).toMatchObject(plans));
  const { asked } = answering({});
  await act(() => result.current.load());
  // Proves that load really asked again; otherwise the unchanged list would say nothing about a
  // failed reading.
  expect(asked()).toContain('GET plans/api-subscription');
  expect(result.current.list).toMatchObject(plans);
  await act(async () => result.current.forget('1'));
  expect(result.current.list).toMatchObject([{ imei: '2' }]);
});
