import { Component, type ReactNode } from 'react';
import { logIssue } from '@/core/events/record';

/** What only opens prompts must not take the tabs with it when it fails. */
export class ListenerBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(failure: unknown) {
    logIssue('A listener beside the tabs has failed', { failure });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
