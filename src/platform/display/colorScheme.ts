import type { ColorScheme } from './colorScheme.types';

const dark =
  typeof matchMedia === 'undefined' ? undefined : matchMedia('(prefers-color-scheme: dark)');

const get = () => dark && (dark.matches ? 'dark' : 'light');

export const colorScheme: ColorScheme = {
  get,
  subscribe(listener) {
    const changed = () => listener(get());
    dark?.addEventListener('change', changed);
    return () => dark?.removeEventListener('change', changed);
  },
  // A page draws all that it shows.
  impose() {},
  matchButtons() {},
};
