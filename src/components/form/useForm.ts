import { NavigationContext } from '@react-navigation/native';
import { type ContextType, useContext, useEffect, useRef, useState } from 'react';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useConstant, useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { ask } from '../ConfirmationModalNew';
import type { TextInputHandle } from '../TextInput';
import { hideToast, showSomethingWrong } from '../toast';
import { keeperOf, type Send, type Sending } from './keptForm';
import { findErrors, type Rules } from './rules';
import type { FormPlace } from './unsentForms';

/** What the backend has against single fields of the form. */
export type Refusals<Values> = { [Name in keyof Values]?: TextKey };

type TextName<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string ? Name : never;
}[keyof Values];

type Progress = { isTried: boolean; isLeft: boolean; isChanged: boolean };

type Options<Values, Answer> = {
  start: Values;
  /** The rules of all typed fields, in the order in which the return key leads through them. */
  rules: Rules<Values>;
  /** Values that the backend has already; they are never called wrong. */
  stored?: Partial<Values>;
  /** Whether a field's error is shown. By default once the field was left or a submit was tried. */
  shows?: (progress: Progress, name: keyof Values) => boolean;
  /**
   * Sends the form. Until that has ended nothing can be changed, and nothing is sent a second time.
   */
  send: Send<Values, Answer>;
  /**
   * Called with the answer if the user is still at the form. Refusals that it gives back are shown
   * at their fields.
   */
  // biome-ignore lint/suspicious/noConfusingVoidType: most handlers give nothing back
  onAnswer?: (answer: Answer, values: Values) => Refusals<Values> | undefined | void;
  /**
   * Keeps the form's values from the sending until a good answer, even if the form or the app is
   * closed meanwhile. Names its screen, with parameters where that has several forms:
   * ['DeviceSettings', { deviceId: 7 }].
   */
  keptAs?: FormPlace;
  /** Whether an answer is good. By default any but false is. */
  isDone?: (answer: Answer) => boolean;
  /** Called for a good answer when the user has left a kept form. */
  onMissed?: (answer: Answer) => void;
};

/** Restores dates, which a phone's storage turns into texts. */
const revive = <Values extends object>(start: Values, changes: Partial<Values> = {}) => {
  const revived = { ...start, ...changes };
  for (const [name, value] of Object.entries(start))
    if (value instanceof Date) Object.assign(revived, { [name]: new Date(revived[name as never]) });
  return revived;
};

/** Compares two values; dates and lists are equal when they hold the same. */
const isSame = (one: unknown, other: unknown) =>
  one === other || JSON.stringify(one) === JSON.stringify(other);

/**
 * Waits until the form's screen is in front: an answer must not pull the user away from a screen
 * that he has opened over it.
 */
const whenInFront = (navigation: ContextType<typeof NavigationContext>) =>
  new Promise<void>(resolve => {
    if (!navigation || navigation.isFocused()) return resolve();
    const stop = navigation.addListener('focus', () => {
      stop();
      resolve();
    });
  });

/**
 * Holds a form's values, finds what is wrong with them and when to show it, and sends them.
 *
 * With `keptAs` the form may be left while it saves, and the app closed: what it holds is kept until
 * a good answer, and else offered again. A saving in several steps notes how far it has come, as in
 * `contacts/screens/ContactGroupCreate.tsx`. What a screen for choosing (photos, countries, people)
 * hands back is read with `usePicked`.
 *
 * Three things wait elsewhere. An outline lies in the store while it is drawn; once it is sent, its
 * form keeps it. A tag in the making waits in `unsentTags`, as the map is one of its fields. What is
 * saved by itself after a pause goes through `saveSoon`, for the app may be closed before.
 */
export const useForm = <Values extends object, Answer>({
  start,
  rules,
  stored = {},
  shows = ({ isTried, isLeft }) => isTried || isLeft,
  send,
  onAnswer,
  keptAs,
  isDone = answer => answer !== false,
  onMissed,
}: Options<Values, Answer>) => {
  type Name = keyof Values;
  const { t } = useTranslation();
  const navigation = useContext(NavigationContext);
  const isMounted = useMounted();
  const inputs = useRef(new Map<Name | undefined, TextInputHandle | null>());
  const dispatch = useAppDispatch();
  const keeper = useConstant(() => keptAs && dispatch(keeperOf<Values, Answer>(keptAs)));
  const isSending = useRef(false);
  const comesBack = useRef(false);
  const [isBusy, setBusy] = useState(Boolean(keeper?.sending));
  const [base, setBase] = useState(start);
  const [values, setValues] = useState(() => revive(start, keeper?.changes));
  const [left, setLeft] = useState<Name[]>([]);
  const [isTried, setTried] = useState(false);
  const [refusals, setRefusals] = useState<Refusals<Values>>({});

  const names = Object.keys(values) as Name[];
  const isTouched = (name: Name) => !isSame(values[name], base[name]);
  const isChanged = names.some(isTouched);
  const changesOf = (held: Values) => {
    const changed = Object.entries(held).filter(
      ([name, value]) => !isSame(value, base[name as Name]),
    );
    return Object.fromEntries(changed) as Partial<Values>;
  };

  const findWrong = (checked: Values) => {
    const found = findErrors(rules, checked);
    for (const name of names) if (isSame(checked[name], stored[name])) delete found[name];
    return found;
  };

  const errors: { [Field in Name]?: string } = {};
  const wrong = findWrong(values);
  for (const name of names) {
    const [, message, placeholders] = wrong[name] ?? [];
    if (refusals[name]) errors[name] = t(refusals[name]);
    else if (message && shows({ isTried, isChanged, isLeft: left.includes(name) }, name))
      errors[name] = t(message, placeholders);
  }

  /** Changes values. The backend's refusal of a field holds until that field is changed. */
  const change = (part: Partial<Values>) => {
    if (isSending.current) return;
    setValues(now => ({ ...now, ...part }));
    setRefusals(now => {
      const kept = Object.entries(now).filter(([name]) => !(name in part));
      return Object.fromEntries(kept) as typeof now;
    });
  };

  /**
   * Waits for a request and shows its outcome. The request may come from an earlier opening of this
   * form.
   */
  const follow = async (sent: Values, sending: Sending<Values, Answer>) => {
    isSending.current = true;
    setBusy(true);
    let outcome = showSomethingWrong;
    try {
      const answer = await sending.answer;
      outcome = () => setRefusals(onAnswer?.(answer, sent) ?? {});
    } catch {
      // `outcome` shows the failure.
    }
    await whenInFront(navigation);
    if (!isMounted()) return;
    isSending.current = false;
    setBusy(false);
    setValues(now => ({ ...now, ...sending.changes }));
    outcome();
  };

  const takeOver = useFn((sending: Sending<Values, Answer>) => {
    follow({ ...values, ...sending.changes }, sending);
  });

  const request = (sent: Values) => {
    hideToast();
    const order = { values: sent, changes: changesOf(sent), send, isDone, onMissed };
    follow(sent, keeper?.send(order) ?? { changes: {}, answer: send(sent, () => undefined) });
  };

  useEffect(() => {
    if (!keeper) return;
    keeper.enter();
    if (keeper.sending) takeOver(keeper.sending);
    return () => keeper.leave({ isUntold: isSending.current, comesBack: comesBack.current });
  }, [keeper, takeOver]);

  const focus = (name?: Name) => {
    const input = inputs.current.get(name);
    // A field in use may have been scrolled away, and only a new focus brings it back into sight.
    if (input?.isFocused()) input.blur();
    input?.focus();
  };

  /** Sends the form, with these changes if there are any, or leads to the first wrong field. */
  const submit = useFn((part: Partial<Values> = {}) => {
    if (isSending.current) return;
    change(part);
    setTried(true);
    setRefusals({});
    const sent = { ...values, ...part };
    const found = findWrong(sent);
    const first = names.find(name => name in found);
    if (first === undefined) request(sent);
    else focus(first);
  });

  const typed = (Object.keys(rules) as Name[]).filter(name => typeof values[name] === 'string');
  const hasChoices = names.some(name => !typed.includes(name));

  /**
   * What the return key does in a field: goes on to the next one, and sends the form from the last
   * one.
   */
  const returnKey = (name: Name) => {
    const next = typed[typed.indexOf(name) + 1];
    if (next)
      return {
        returnKeyType: 'next',
        submitBehavior: 'submit',
        onSubmitEditing: () => focus(next),
      } as const;
    // A form with other choices than texts is sent by its button only.
    if (hasChoices) return { returnKeyType: 'done', submitBehavior: 'blurAndSubmit' } as const;
    return {
      returnKeyType: 'send',
      submitBehavior: 'submit',
      onSubmitEditing: () => submit(),
    } as const;
  };

  return {
    values,
    errors,
    isChanged,
    isBusy,
    change,
    submit,
    focus,
    /** Properties that make a text field the one of this name. */
    field: (name: TextName<Values>) => ({
      value: values[name] as string,
      error: errors[name],
      readOnly: isBusy,
      onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
      onBlur: () => setLeft(now => (now.includes(name) ? now : [...now, name])),
      innerRef: (input: TextInputHandle | null) => {
        inputs.current.set(name, input);
      },
      ...returnKey(name),
    }),
    /** Properties of the button that sends the form. */
    button: { loading: isBusy, onPress: () => submit() },
    /** Asks before changes are lost. A form that is being sent can be left without a question. */
    mayLeave: async () =>
      isBusy ||
      !isChanged ||
      ask({
        label: t('discardChanges.title'),
        messages: [{ message: t('discardChanges.message') }],
        confirmText: t('discard'),
        cancelText: t('button.stay'),
      }),
    /**
     * Leaves the form in a way that leads back to it, and keeps what it holds. `way` gives false
     * when the user has stayed.
     */
    leaveFor: async (way: () => Promise<boolean>) => {
      comesBack.current = true;
      await keeper?.setAside(changesOf(values));
      comesBack.current = await way();
    },
    /** Takes new values from outside. Fields that the user has changed keep his changes. */
    rebase: (next: Values) => {
      setValues(now => {
        const merged = { ...next };
        for (const name of names) if (isTouched(name)) merged[name] = now[name];
        return merged;
      });
      setBase(next);
    },
  };
};

/** A form that holds at least these values. */
export type FormOf<Values extends object> = ReturnType<typeof useForm<Values, unknown>>;
