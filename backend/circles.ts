/**
 * What a user lets others see: his phone (`user`), his dogs and vehicles (`dogs`). 1 for yes and 0
 * for no, as the app sends it.
 */
export type Shown = { user: number; dogs: number };

/**
 * Two contacts, or a group, who may see each other. `shown` holds by user what he lets the others
 * see.
 */
export type Circle = { id: number; shown: Map<number, Shown> };

export const shownBy = ({ shown }: Circle, userId: number) =>
  shown.get(userId) ?? { user: 0, dogs: 0 };

/** Changes what a user lets the others see. `setting` is the name that the app sends. */
export const show = (circle: Circle, userId: number, { setting, value }: Record<string, unknown>) =>
  circle.shown.set(userId, {
    ...shownBy(circle, userId),
    [String(setting).includes('user') ? 'user' : 'dogs']: Number(value),
  });
