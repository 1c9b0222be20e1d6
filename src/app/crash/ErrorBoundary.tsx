import { Component, type ReactNode } from 'react';
import { telemetry } from '@/platform/services/telemetry';
import { splashScreen } from '@/platform/system/splashScreen';
import { ErrorBoundaryPager } from './ErrorBoundaryPager';

type Props = { children: ReactNode };

/** What fails while being drawn is reported, and gives way to an apology. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    // After a failure of the very first drawing it would lie over the apology for good.
    splashScreen.hide();
    telemetry.crashes.reportError(error, 'fatal');
  }

  override render() {
    return this.state.hasFailed ? <ErrorBoundaryPager /> : this.props.children;
  }
}
