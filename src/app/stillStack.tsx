import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentType, type ReactNode, useLayoutEffect } from 'react';
import { Keyboard } from 'react-native';
import { Layer, Layers } from '../platform/frame';
import { returning } from './returning';

/** The keyboard belongs to the screen that is left: it goes before the next one can ask for it. */
const useKeyboardClosing = (screen: string) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new screen is the occasion
  useLayoutEffect(() => () => Keyboard.dismiss(), [screen]);

type Props<Name = string> = { initialRouteName?: Name; children: ReactNode };

const StillStack = (options: Props) => {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    ...options,
    UNSTABLE_router: returning,
  });
  const top = state.routes[state.index].key;
  useKeyboardClosing(top);
  return render(
    <Layers>
      {state.routes.map(({ key }) => (
        <Layer key={key} isShown={key === top}>
          {descriptors[key].render()}
        </Layer>
      ))}
    </Layers>,
  );
};

type ScreenProps<Params, Name extends keyof Params> = {
  name: Name;
  component: ComponentType;
  initialParams?: Params[Name];
};

/**
 * Screens that replace each other at once, without headers and gestures. The toolkit's own stack is
 * made for cards that move, and took a tenth of every start.
 */
export const createStillStack = <Params extends object>() =>
  createNavigatorFactory(StillStack)() as unknown as {
    Navigator: ComponentType<Props<keyof Params>>;
    Screen: <Name extends keyof Params>(props: ScreenProps<Params, Name>) => null;
  };
