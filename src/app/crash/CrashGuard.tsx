import { Component, type PropsWithChildren } from 'react';
import { reportFatalError } from './bugOnError';
import ErrorExept from './ErrorExept';

/** An error while drawing takes everything below down, the navigation too: this is what is left. */
export class CrashGuard extends Component<PropsWithChildren, { crashed: boolean }> {
  static getDerivedStateFromError = () => ({ crashed: true });

  state = { crashed: false };

  componentDidCatch(error: unknown) {
    reportFatalError(error);
  }

  render() {
    return this.state.crashed ? <ErrorExept /> : this.props.children;
  }
}
