/*
 * Drives useForm through a small form whose requests the tests answer by hand. The render helper
 * mounts the hook inside the app's store and a navigation context, and gives back the mocks with a
 * way to settle the oldest open request. The first tests cover rules, sending, refusals and news
 * from outside. The last group unmounts a form during its request and mounts it again, with the
 * store and the module state of keptForm linking the two.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { createElement, type PropsWithChildren } from 'react';
import { storeUser } from '../../account/setters';
import { InApp, signedIn } from '../../app/testKit';
import type { TextKey } from '../../resources/i18n';
import { signedOut } from '../../store/makeReducer';
import * as toast from '../toast';
import { type Note, offerUnsentForm } from './keptForm';
import type { Rules } from './rules';
import { type FormPlace, storeUnsentForm } from './unsentForms';
import { type Refusals, useForm } from './useForm';

/** A text without a translation is shown as it stands. */
const say = (text: string) => text as TextKey;

/**
 * Holds a Date and a list beside the texts, so that the tests can tell equal content from the same
 * object.
 */
type Values = { name: string; city: string; start: Date; guests: string[] };

const empty: Values = { name: '', city: '', start: new Date(0), guests: [] };
const full: Values = { ...empty, name: 'Anna', city: 'Mora' };

/**
 * The second rule of city looks at another field, and it is reached just when the first one
 * passes.
 */
const rules: Rules<Values> = {
  name: [[value => value !== '', say('Name?')]],
  city: [
    [value => value !== '', say('City?')],
    [(value, { name }) => value !== name, say('City is no name')],
  ],
  guests: [[guests => guests.length < 3, say('Too many')]],
};

type Options = {
  start?: Values;
  /**
   * What is saved already, as opposed to start, which fills the form.
   */
  stored?: Values;
  navigation?: object;
  keptAs?: FormPlace;
  /**
   * Passing one store to two renders lets the second form find what the first one left behind.
   */
  store?: ReturnType<typeof signedIn>;
};

const render = ({
  start = empty,
  stored,
  navigation,
  keptAs,
  store = signedIn(),
}: Options = {}) => {
  // Holds one function for each open request, oldest first, so that a request stays under way
  // until a test answers it.
  const answers: ((answer: Refusals<Values> | Error) => void)[] = [];
  const send = jest.fn(
    (_values: Values, _note: Note<Values>) =>
      new Promise<Refusals<Values>>((resolve, reject) => {
        // An Error makes the request fail; an object answers it, with the refused fields or with
        // none.
        answers.push(answer => (answer instanceof Error ? reject(answer) : resolve(answer)));
      }),
  );
  // Hands the refusals back unchanged, so an empty object means that the form was accepted.
  const onAnswer = jest.fn((refused: Refusals<Values>) => refused);
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(
      NavigationContext.Provider,
      { value: navigation as never },
      createElement(InApp, { store }, children),
    );
  const { result, unmount } = renderHook(
    () => useForm({ start, stored, rules, send, onAnswer, keptAs }),
    { wrapper },
  );
  // Settles the oldest request. The async act waits until the hook has dealt with the outcome;
  // with no request open, nothing happens.
  const answer = (given: Refusals<Values> | Error = {}) =>
    act(async () => answers.shift()?.(given));
  // form is a function because each render replaces result.current; a stored result would show old
  // values.
  return { form: () => result.current, send, onAnswer, answer, unmount };
};

it('says what is wrong once a field was left or all were sent, one thing a field', () => {
  const { form, send } = render();
  expect(form().errors).toEqual({});
  act(() => form().field('city').onBlur());
  expect(form().errors).toEqual({ city: 'City?' });

  // No real input is mounted, so a fake handle shows that submit focuses the first wrong field.
  const focus = jest.fn();
  form()
    .field('name')
    .innerRef({ focus, isFocused: () => false } as never);
  act(() => form().submit());
  expect(form().errors).toEqual({ name: 'Name?', city: 'City?' });
  expect(focus).toHaveBeenCalled();
  // Both fields are filled now, so the first rule of each passes; "Orsa" equals the name, which
  // breaks the second rule of city.
  act(() => form().change({ name: 'Orsa', city: 'Orsa' }));
  expect(form().errors).toEqual({ city: 'City is no name' });
  // Changes given to submit count for that very sending: name comes from the earlier change, city
  // from here.
  act(() => form().submit({ city: 'Mora' }));
  expect(send).toHaveBeenCalledTimes(1);
  expect(send.mock.calls[0][0]).toEqual({ ...empty, name: 'Orsa', city: 'Mora' });
});

it('leads the return key from text to text, and leaves the sending to the button after choices', () => {
  const { form } = render();
  expect(form().field('name').returnKeyType).toBe('next');
  expect(form().field('city').returnKeyType).toBe('done');
  // Three guests break the rule, as 3 < 3 is false. A list takes no return key, so city is the
  // last text and shows "done".
  act(() => form().submit({ ...full, guests: ['Olle', 'Karin', 'Erik'] }));
  expect(form().errors).toEqual({ guests: 'Too many' });
});

it('sends once at a time, and takes no changes meanwhile', async () => {
  const { form, send, onAnswer, answer } = render({ start: full });
  // Both presses happen within one act, before a new render, so the second one can't rely on a
  // disabled button to stop it.
  act(() => {
    form().button.onPress();
    form().button.onPress();
  });
  act(() => form().change({ name: 'Too late' }));
  expect(send).toHaveBeenCalledTimes(1);
  expect(form()).toMatchObject({ isBusy: true, values: full });
  expect(form().field('name').readOnly).toBe(true);
  await answer();
  expect(onAnswer).toHaveBeenCalledTimes(1);
  expect(form().isBusy).toBe(false);
});

it('keeps what was typed after a failure, and tells only whoever is still there', async () => {
  const told = jest.spyOn(toast, 'showSomethingWrong').mockReturnValue(undefined);
  const { form, onAnswer, answer, unmount } = render({ start: full });
  act(() => form().submit());
  await answer(new Error('Network Error'));
  expect(told).toHaveBeenCalledTimes(1);
  expect(form()).toMatchObject({ isBusy: false, values: full });

  // The second request succeeds after the form is gone: neither the answer nor another failure
  // message may reach the user.
  act(() => form().submit());
  unmount();
  await answer();
  expect(onAnswer).not.toHaveBeenCalled();
  expect(told).toHaveBeenCalledTimes(1);
});

it('waits with the outcome for a user who has opened another screen meanwhile', async () => {
  // Catches the focus listener that the form registers, so that the test can play the user's
  // return.
  let comeBack = () => {};
  const addListener = (_event: 'focus', listener: () => void) => {
    comeBack = listener;
    return jest.fn();
  };
  const { form, onAnswer, answer } = render({
    start: full,
    navigation: { isFocused: () => false, addListener },
  });
  // The navigation says that the screen is not focused, so the answer is held until the listener
  // runs.
  act(() => form().submit());
  await answer();
  expect(onAnswer).not.toHaveBeenCalled();
  await act(async () => comeBack());
  expect(onAnswer).toHaveBeenCalledTimes(1);
});

it('keeps a refusal until its field is changed, and never lets it stand in the way', async () => {
  const { form, send, answer } = render({ start: full });
  act(() => form().submit());
  await answer({ name: say('Taken') });
  // Changing city leaves the refusal of name standing, yet the next submit still goes out: the
  // same name may be accepted this time.
  act(() => form().change({ city: 'Orsa' }));
  expect(form().errors).toEqual({ name: 'Taken' });
  act(() => form().submit());
  expect(send).toHaveBeenCalledTimes(2);
  await answer({ name: say('Taken') });
  act(() => form().change({ name: 'Anni' }));
  expect(form().errors).toEqual({});
});

it('takes news from outside without touching what the user has changed', () => {
  const { form } = render({ start: full });
  // A new Date and a new list with the same content are no change, as values are compared by
  // content.
  act(() => form().change({ start: new Date(0), guests: [] }));
  expect(form().isChanged).toBe(false);
  act(() => form().change({ guests: ['Olle'] }));
  // guests was changed by the user and stays; city and start were not, so they take the new
  // values.
  act(() => form().rebase({ ...full, city: 'Orsa', start: new Date(5) }));
  expect(form().values).toEqual({
    name: 'Anna',
    city: 'Orsa',
    start: new Date(5),
    guests: ['Olle'],
  });
  // An empty list equals the rebased value again, so nothing is left to save.
  act(() => form().change({ guests: [] }));
  expect(form().isChanged).toBe(false);
});

it('does not question what is stored already', () => {
  // The stored name is empty and breaks its rule, but it raises no error while it stays as stored.
  // The emptied city differs from the stored one and is checked.
  const stored = { ...full, name: '' };
  const { form, send } = render({ start: stored, stored });
  act(() => form().change({ city: '' }));
  act(() => form().submit());
  expect(form().errors).toEqual({ city: 'City?' });
  act(() => form().submit({ city: 'Mora' }));
  expect(send).toHaveBeenCalledTimes(1);
});

describe('a form that is left while it saves', () => {
  const keptAs: FormPlace = ['HuntCreate', { huntId: 7 }];
  const lost = new Error('Network Error');
  const filled = { name: 'Orsa', city: 'Mora', start: new Date(5) };
  const showToast = jest.spyOn(toast, 'showToast').mockReturnValue(undefined);
  // Takes the recorded toasts out of the mock, so each call gives those shown since the one
  // before.
  const offers = () => showToast.mock.calls.splice(0).map(([{ title }]) => title);

  const leaveWhileSending = async (store = signedIn()) => {
    const opened = render({ keptAs, store });
    // Sending begins with an asynchronous step that keeps photos. The async act lets it finish, so
    // that send has been called before the form is unmounted.
    await act(async () => opened.form().submit(filled));
    opened.unmount();
    return { ...opened, store };
  };

  it('is offered again with all it held after a bad answer, until it is given up', async () => {
    const { store, answer, send } = await leaveWhileSending();
    // Notes progress after the user has left: guests joins the kept changes and must be there when
    // the form opens again.
    send.mock.calls[0][1]({ guests: ['invited'] });
    expect(offers()).toEqual([]);
    await answer(lost);
    expect(offers()).toEqual(['Not saved yet']);
    // The state as a phone's storage gives it back after a start.
    const { formReducer } = JSON.parse(JSON.stringify(store.getState()));
    // JSON has turned start into a string, and a fresh store has seen none of this; the reopened
    // form must still give a Date.
    const next = signedIn();
    for (const form of formReducer.unsentForms) next.dispatch(storeUnsentForm(form));
    next.dispatch(offerUnsentForm());
    expect(offers()).toEqual(['Not saved yet']);

    // The parameters are part of the key, so hunt 8 finds nothing of what was kept for hunt 7.
    expect(render({ keptAs: ['HuntCreate', { huntId: 8 }], store: next }).form().values).toEqual(
      empty,
    );
    const again = render({ keptAs, store: next });
    expect(again.form()).toMatchObject({ isBusy: false, isChanged: true });
    expect(again.form().values).toEqual({ ...filled, guests: ['invited'] });
    // Leaving without a new sending gives the form up, so the next one starts empty and the store
    // holds no form.
    again.unmount();
    expect(render({ keptAs, store: next }).form().values).toEqual(empty);
    expect(next.getState().formReducer.unsentForms).toEqual([]);
  });

  it('waits for the same answer when it opens again meanwhile', async () => {
    const first = await leaveWhileSending();
    // The same store and place give the same key, so the second form picks up the request that is
    // still under way.
    const second = render({ keptAs, store: first.store });
    expect(second.form()).toMatchObject({ isBusy: true, values: filled });
    act(() => second.form().submit());
    expect(second.send).not.toHaveBeenCalled();
    // Settles the request of the first form; its outcome goes to the form on screen, which is why
    // no toast is offered.
    await first.answer();
    expect(first.onAnswer).not.toHaveBeenCalled();
    expect(second.onAnswer).toHaveBeenCalledTimes(1);
    expect(second.form().isBusy).toBe(false);
    expect(first.store.getState().formReducer.unsentForms).toEqual([]);
    expect(offers()).toEqual([]);
  });

  it('says nothing to somebody else, and keeps nothing for him', async () => {
    const { store, answer, send } = await leaveWhileSending();
    store.dispatch(signedOut());
    // The key contains the user's id, so the form of the new user is neither busy nor filled,
    // although the old request still runs.
    store.dispatch(storeUser({ id: 2 }));
    expect(render({ keptAs, store }).form()).toMatchObject({ isBusy: false, values: empty });
    // The note arrives for a user who is no longer signed in, so it is not stored. The failure
    // then finds no kept form and offers nothing.
    send.mock.calls[0][1]({ guests: ['invited'] });
    await answer(lost);
    expect(offers()).toEqual([]);
    expect(store.getState().formReducer.unsentForms).toEqual([]);
  });
});
