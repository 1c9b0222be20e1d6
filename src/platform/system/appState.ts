import type { AppState } from './appState.types';

export const appState: AppState = {
  subscribe(listener) {
    const report = () => listener(document.hidden ? 'background' : 'active');
    document.addEventListener('visibilitychange', report);
    return () => document.removeEventListener('visibilitychange', report);
  },
};
