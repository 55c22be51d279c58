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

/** What the backend has against single fields. */
export type Refusals<Values> = { [Name in keyof Values]?: TextKey };

type TextName<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string ? Name : never;
}[keyof Values];

type Progress = { isTried: boolean; isLeft: boolean; isChanged: boolean };

type Options<Values, Answer> = {
  start: Values;
  /** Names all typed fields, in the order in which the return key leads through them. */
  rules: Rules<Values>;
  /** What the backend holds already is never questioned. */
  stored?: Partial<Values>;
  /** When a field's error shows; as a rule once the field was left or a submit was tried. */
  shows?: (progress: Progress, name: keyof Values) => boolean;
  /** The request. Until it has ended nothing can be changed, and nothing is sent a second time. */
  send: Send<Values, Answer>;
  /** What follows, for a user who is still here. What it gives back is shown at the fields. */
  // biome-ignore lint/suspicious/noConfusingVoidType: most handlers give nothing back
  onAnswer?: (answer: Answer, values: Values) => Refusals<Values> | undefined | void;
  /**
   * The form's screen, and whose form it is: ['DeviceSettings', { deviceId: 7 }]. What it holds is then
   * kept from the sending until a good answer, even if the form or the app is closed meanwhile.
   */
  keptAs?: FormPlace;
  /** Which answer is good. */
  isDone?: (answer: Answer) => boolean;
  /** What a user hears who has left a kept form by the time of the good answer. */
  onMissed?: (answer: Answer) => void;
};

/** A phone's storage knows no dates. */
const revive = <Values extends object>(start: Values, changes: Partial<Values> = {}) => {
  const revived = { ...start, ...changes };
  for (const [name, value] of Object.entries(start))
    if (value instanceof Date) Object.assign(revived, { [name]: new Date(revived[name as never]) });
  return revived;
};

/** Dates and lists are the same when they hold the same. */
const isSame = (one: unknown, other: unknown) =>
  one === other || JSON.stringify(one) === JSON.stringify(other);

/** The outcome must not pull a user away from another screen that he has opened over this one. */
const whenInFront = (navigation: ContextType<typeof NavigationContext>) =>
  new Promise<void>(resolve => {
    if (!navigation || navigation.isFocused()) return resolve();
    const stop = navigation.addListener('focus', () => {
      stop();
      resolve();
    });
  });

/** What a form holds, what is wrong with it and when to say so, and its way to the backend. */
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

  /** A refusal holds until its field is changed. */
  const change = (part: Partial<Values>) => {
    if (isSending.current) return;
    setValues(now => ({ ...now, ...part }));
    setRefusals(now => {
      const kept = Object.entries(now).filter(([name]) => !(name in part));
      return Object.fromEntries(kept) as typeof now;
    });
  };

  /** Also takes over the request of an earlier opening of this form. */
  const follow = async (sent: Values, sending: Sending<Values, Answer>) => {
    isSending.current = true;
    setBusy(true);
    let outcome = showSomethingWrong;
    try {
      const answer = await sending.answer;
      outcome = () => setRefusals(onAnswer?.(answer, sent) ?? {});
    } catch {
      // Told below.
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
    // A field in use may have been scrolled away: only a new focus brings it back into sight.
    if (input?.isFocused()) input.blur();
    input?.focus();
  };

  /** Sends the form, with these changes if there are any, or leads to the first thing wrong in it. */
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

  /** What the return key does: on to the next field, and from the last one to the backend. */
  const returnKey = (name: Name) => {
    const next = typed[typed.indexOf(name) + 1];
    if (next)
      return {
        returnKeyType: 'next',
        submitBehavior: 'submit',
        onSubmitEditing: () => focus(next),
      } as const;
    // Whoever still has to choose something beside the texts sends by the button.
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
    /** What a text field needs to be this one of the form. */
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
    /** What the button that sends the form needs. */
    button: { loading: isBusy, onPress: () => submit() },
    /** Asks before something is lost. What is being sent needs the form no longer. */
    mayLeave: async () =>
      isBusy ||
      !isChanged ||
      ask({
        label: t('discardChanges.title'),
        messages: [{ message: t('discardChanges.message') }],
        confirmText: t('button.discard'),
        cancelText: t('button.stay'),
      }),
    /** For a way that closes this form and leads back to it. Gives false when it wasn't taken. */
    leaveFor: async (way: () => Promise<boolean>) => {
      comesBack.current = true;
      await keeper?.setAside(changesOf(values));
      comesBack.current = await way();
    },
    /** New values from outside; what the user has changed meanwhile stays. */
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
