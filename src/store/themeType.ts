import { colorScheme } from '@/platform/colorScheme';
import { store } from './store';

/** Light or dark, for code outside views. Views ask `useThemeType`. */
export function getThemeType(): 'light' | 'dark' {
  const { theme } = store.getState().settings;
  if (theme === 'classic') return 'dark';
  if (theme === 'system') return colorScheme.get() ?? 'light';
  return theme ?? 'light';
}
