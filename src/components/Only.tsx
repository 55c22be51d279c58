import type { PropsWithChildren } from 'react';
import { useAppSelector } from '../store/hooks';
import type { RootState } from '../store/types';

type Props = PropsWithChildren<{ when: (state: RootState) => boolean }>;

/** Shows its children while the store says so, without drawing the parent anew at a change. */
export const Only = ({ when, children }: Props) => (useAppSelector(when) ? children : null);
