import type { ReactNode } from 'react';

/** What the unit tests of the phones' own files (`*.phone.test.tsx`) share. */

/** A native view with what the app has set on it, or a component. */
export type Drawn = {
  type: unknown;
  props: Record<string, unknown>;
  parent: Drawn | null;
  findByType: (type: unknown) => Drawn;
  findAllByType: (type: unknown) => Drawn[];
};

type Options = { createNodeMock?: (element: { type: unknown; props: object }) => unknown };

type Drawing = { root: Drawn; update: (ui: ReactNode) => void };

type Renderer = {
  create: (ui: ReactNode, options?: Options) => Drawing;
  act: (work: () => unknown) => Promise<void>;
};

const { create, act } = jest.requireActual<Renderer>('react-test-renderer');

/** Draws without a phone and without a page; `createNodeMock` gives what a `ref` gets. */
const draw = async (ui: ReactNode, options?: Options) => {
  let drawing = {} as Drawing;
  await act(() => {
    drawing = create(ui, options);
  });
  return drawing;
};

export { act, draw };
