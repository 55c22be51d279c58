import { useRef } from 'react';
import type { TextInputHandle } from '../../components/TextInput';

/** The return key of each field leads to the next one. */
export const useFieldOrder = <Name extends string>(names: Name[]) => {
  const handles = useRef(new Map<string, TextInputHandle>());
  return (name: Name) => {
    const next = names[names.indexOf(name) + 1];
    return {
      innerRef: (handle: TextInputHandle | null) => {
        if (handle) handles.current.set(name, handle);
      },
      returnKeyType: next ? ('next' as const) : ('done' as const),
      submitBehavior: next ? ('submit' as const) : ('blurAndSubmit' as const),
      onSubmitEditing: () => handles.current.get(next)?.focus(),
    };
  };
};
