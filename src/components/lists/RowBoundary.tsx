import { Component, type ReactNode } from 'react';

interface RowBoundaryProps {
  /** The row's data; a new item clears the error and renders the row again. */
  item: unknown;
  children: ReactNode;
}

/** An error boundary for one row: a row that crashes is left out, and the others stay. */
export class RowBoundary extends Component<RowBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidUpdate({ item }: RowBoundaryProps) {
    if (this.state.hasFailed && item !== this.props.item) this.setState({ hasFailed: false });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
