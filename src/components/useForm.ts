import { useState } from 'react';
import { type TextKey, useTranslation } from '../resources/i18n';

export type Texts = Record<string, string>;

/** Whether a value is right, and what is wrong otherwise. */
export type Rule<Values extends Texts> = [
  isRight: (value: string, values: Values) => boolean,
  message: TextKey,
  placeholders?: Record<string, unknown>,
];

export type Rules<Values extends Texts> = { [Name in keyof Values]?: Rule<Values>[] };

/** Each wrong field with the first of its rules that fails. */
export const findErrors = <Values extends Texts>(rules: Rules<Values>, values: Values) => {
  const errors: { [Name in keyof Values]?: Rule<Values> } = {};
  for (const name of Object.keys(rules) as (keyof Values)[]) {
    const broken = rules[name]?.find(([isRight]) => !isRight(values[name], values));
    if (broken) errors[name] = broken;
  }
  return errors;
};

type Progress = { isTried: boolean; isLeft: boolean; isChanged: boolean };

type Options<Values extends Texts> = {
  start: Values;
  rules: Rules<Values>;
  /** What the backend holds already is never questioned. */
  stored?: Partial<Values>;
  /** When a field's error shows; as a rule once the field was left or a submit was tried. */
  shows?: (progress: Progress, name: keyof Values) => boolean;
};

/** The texts of a form, what is wrong with them, and when to say so. */
export const useForm = <Values extends Texts>({
  start,
  rules,
  stored = {},
  shows = ({ isTried, isLeft }) => isTried || isLeft,
}: Options<Values>) => {
  type Name = keyof Values;
  const { t } = useTranslation();
  const [base, setBase] = useState(start);
  const [values, setValues] = useState(start);
  const [left, setLeft] = useState<Name[]>([]);
  const [isTried, setTried] = useState(false);
  const [refusals, setRefusals] = useState<{ [Field in Name]?: TextKey }>({});

  const names = Object.keys(values) as Name[];
  const isChanged = names.some(name => values[name] !== base[name]);

  const found = findErrors(rules, values);
  for (const name of names) if (values[name] === stored[name]) delete found[name];

  const errors: { [Field in Name]?: string } = {};
  for (const name of names) {
    const [, message, placeholders] = found[name] ?? [];
    if (refusals[name]) errors[name] = t(refusals[name]);
    else if (message && shows({ isTried, isChanged, isLeft: left.includes(name) }, name))
      errors[name] = t(message, placeholders);
  }

  /** A refusal holds until its field is changed. */
  const change = (part: Partial<Values>) => {
    setValues(now => ({ ...now, ...part }));
    setRefusals(now => {
      const kept = Object.entries(now).filter(([name]) => !(name in part));
      return Object.fromEntries(kept) as typeof now;
    });
  };

  return {
    values,
    errors,
    isChanged,
    change,
    /** What a text field needs to be this one of the form. */
    field: (name: Name) => ({
      value: values[name],
      error: errors[name],
      onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
      onBlur: () => setLeft(now => (now.includes(name) ? now : [...now, name])),
    }),
    /** What the backend has against the values. */
    refuse: setRefusals,
    /** New values from outside; what the user has changed meanwhile stays. */
    rebase: (next: Values) => {
      setValues(now => {
        const merged = { ...next };
        for (const name of names) if (now[name] !== base[name]) merged[name] = now[name];
        return merged;
      });
      setBase(next);
    },
    /** Hands the values over when all are right, else shows what is wrong and names the first. */
    submit: (onRight: (values: Values) => unknown, onWrong?: (first: Name) => void) => {
      setTried(true);
      setRefusals({});
      const [first] = names.filter(name => name in found);
      if (first === undefined) onRight(values);
      else onWrong?.(first);
    },
    /** Back to the start: empty and without errors. */
    clear: () => {
      setValues(base);
      setTried(false);
      setLeft([]);
    },
  };
};
