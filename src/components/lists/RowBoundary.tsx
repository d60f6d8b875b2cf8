import { Component, type ReactNode } from 'react';

interface RowBoundaryProps {
  /** Another one is tried anew. */
  item: unknown;
  children: ReactNode;
}

/** A row that cannot be drawn is left out; the others stay. */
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
