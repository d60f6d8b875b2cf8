import { Component, type ReactNode } from 'react';
import { reportError } from '#/platform/reportError';
import { PageView, type PageViewProps } from './PageView';

interface ErrorBoundaryProps {
  /** The data that the children show; a new item clears the error and renders them again. */
  item?: unknown;
  /** Renders a replacement for children that have crashed; by default nothing is shown. */
  renderError?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Catches and reports errors of its children, so that the rest of the app keeps working. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    reportError(error);
  }

  override componentDidUpdate(previous: ErrorBoundaryProps) {
    if (this.state.hasFailed && previous.item !== this.props.item) this.retry();
  }

  retry = () => this.setState({ hasFailed: false });

  override render() {
    return this.state.hasFailed ? this.props.renderError?.(this.retry) : this.props.children;
  }
}

/** Shows an error page in place of children that have crashed, until the user retries. */
export const PageBoundary = ({ children, ...frame }: PageViewProps) => (
  <ErrorBoundary
    renderError={(retry) => (
      <PageView {...frame} statusObj={{ status: 'ERROR', tips: '頁面加載失敗', button: '重新加載', onPress: retry }} />
    )}
  >
    {children}
  </ErrorBoundary>
);
