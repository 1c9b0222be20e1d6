import { colorScheme } from '@/platform/display/colorScheme';
import type { ColorSchemeName } from '@/platform/display/colorScheme.types';
import type { ThemeSetting } from './settingsSlice';
import { store } from './store';

/** Light or dark, by the member's choice and the device's look. */
export function resolveThemeType(setting: ThemeSetting | undefined, scheme?: ColorSchemeName) {
  // The classic theme can't be chosen any more.
  if (setting === 'classic') return 'dark';
  if (setting === 'system') return scheme ?? 'light';
  return setting ?? 'light';
}

/** For code outside views. Views ask `useThemeType`. */
export const getThemeType = () =>
  resolveThemeType(store.getState().settings.theme, colorScheme.get());
