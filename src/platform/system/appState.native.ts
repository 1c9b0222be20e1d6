import { AppState as System } from 'react-native';
import type { AppState } from './appState.types';

export const appState: AppState = {
  subscribe(listener) {
    const subscription = System.addEventListener('change', (status) => {
      if (status === 'active' || status === 'inactive' || status === 'background') listener(status);
    });
    return () => subscription.remove();
  },
};
