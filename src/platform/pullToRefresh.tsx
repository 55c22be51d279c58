/*
 * Passes the props straight to React Native's own control, which handles the gesture.
 */
import { RefreshControl } from 'react-native';
import type { PullToRefresh } from './pullToRefresh.types';

export const pullToRefresh: PullToRefresh = props => <RefreshControl {...props} />;
