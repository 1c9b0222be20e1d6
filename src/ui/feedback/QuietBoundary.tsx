import { Component, type ReactNode } from 'react';
import { logIssue } from '@/core/events/record';

/** A part that its screen can do without: when it fails it is left out, and the failure is logged. */
export class QuietBoundary extends Component<{ name: string; children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(failure: unknown) {
    logIssue(`${this.props.name} has failed`, { failure });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
