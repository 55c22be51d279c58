import { useRef } from 'react';
import type { TextInputHandle } from '../../components/TextInput';

/** The return key of each field leads to the next one; `focus` leads to any. */
export const useFieldOrder = <Name extends string>(names: Name[]) => {
  const handles = useRef(new Map<string, TextInputHandle>());
  const focus = (name: string) => handles.current.get(name)?.focus();
  const order = (name: Name) => {
    const next = names[names.indexOf(name) + 1];
    return {
      innerRef: (handle: TextInputHandle | null) => {
        if (handle) handles.current.set(name, handle);
      },
      returnKeyType: next ? ('next' as const) : ('done' as const),
      submitBehavior: next ? ('submit' as const) : ('blurAndSubmit' as const),
      onSubmitEditing: () => focus(next),
    };
  };
  return { order, focus };
};
