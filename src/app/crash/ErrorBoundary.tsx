import { Component, type ReactNode } from 'react';
import { telemetry } from '@/platform/services/telemetry';
import { ErrorBoundaryPager } from './ErrorBoundaryPager';

type Props = { children: ReactNode };

/** What fails while being drawn is reported, and gives way to an apology. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    telemetry.crashes.reportError(error, 'fatal');
  }

  override render() {
    return this.state.hasFailed ? <ErrorBoundaryPager /> : this.props.children;
  }
}
