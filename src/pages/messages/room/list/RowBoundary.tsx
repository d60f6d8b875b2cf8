import { Component, type ReactNode } from 'react';
import { ignoreError } from '#/platform/ignoreError';

/** A message that cannot be drawn costs no more than its own row. */
export class RowBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    ignoreError(error);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
