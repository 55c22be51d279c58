import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Going to a screen that is already open leads back to that screen and adds to its parameters. */
export const returning = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) => {
    if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options);
    const payload = { ...action.payload, pop: true, merge: true };
    return original.getStateForAction(state, { ...action, payload }, options);
  },
});
