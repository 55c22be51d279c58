/** What somebody lets the others see: his phone, his dogs and vehicles. 1 or 0, as the app has it. */
export type Shown = { user: number; dogs: number };

/** People who may see each other: two contacts, or a group. Each decides for himself. */
export type Circle = { id: number; shown: Map<number, Shown> };

export const shownBy = ({ shown }: Circle, userId: number) =>
  shown.get(userId) ?? { user: 0, dogs: 0 };

/** Takes the setting's name as the app sends it. */
export const show = (circle: Circle, userId: number, { setting, value }: Record<string, unknown>) =>
  circle.shown.set(userId, {
    ...shownBy(circle, userId),
    [String(setting).includes('user') ? 'user' : 'dogs']: Number(value),
  });
