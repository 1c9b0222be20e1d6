import { expect, test } from 'vitest';
import { setTheme } from './settingsSlice';
import { store } from './store';
import { getThemeType, resolveThemeType } from './themeType';

test.each([
  ['system', 'dark', 'dark'],
  ['system', undefined, 'light'],
  ['light', 'dark', 'light'],
  ['classic', 'light', 'dark'],
  [undefined, 'dark', 'light'],
] as const)('the setting %s on a device that is %s gives %s', (setting, scheme, type) => {
  expect(resolveThemeType(setting, scheme)).toBe(type);
});

test('asking for the theme type leaves a stored "classic" as it is', () => {
  store.dispatch(setTheme('classic'));
  expect(getThemeType()).toBe('dark');
  expect(store.getState().settings.theme).toBe('classic');
});
