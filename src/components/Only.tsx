import type { PropsWithChildren } from 'react';
import { useAppSelector } from '../store/hooks';
import type { RootState } from '../store/types';

type Props = PropsWithChildren<{ when: (state: RootState) => boolean }>;

/** Shows its children while the store says so; whoever lists them is not drawn anew for that. */
export const Only = ({ when, children }: Props) => (useAppSelector(when) ? children : null);
