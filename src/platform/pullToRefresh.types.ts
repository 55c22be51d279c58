import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

/** The `refreshControl` of a list that stands upside down. */
export type PullToRefresh = (
  props: Pick<RefreshControlProps, 'refreshing' | 'onRefresh'>,
) => ReactElement<RefreshControlProps> | undefined;
