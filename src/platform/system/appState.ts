import { onPageMessage } from '../framingPage';
import type { AppState } from './appState.types';

/** The page around the app can put it in the background too. */
let isPutAway = false;

onPageMessage('appState', (status) => {
  isPutAway = status === 'background';
  document.dispatchEvent(new Event('visibilitychange'));
});

export const appState: AppState = {
  subscribe(listener) {
    const report = () => listener(document.hidden || isPutAway ? 'background' : 'active');
    document.addEventListener('visibilitychange', report);
    return () => document.removeEventListener('visibilitychange', report);
  },
};
