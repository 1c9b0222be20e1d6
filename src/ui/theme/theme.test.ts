import { afterEach, expect, test, vi } from 'vitest';
import { brandTheme, lightTheme } from '.';
import { takeMargins } from './margins';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['no colours', {}, {}],
  ['an accent alone', { accentColor: '#E02900' }, { accentColor: '#E02900' }],
  [
    'a button colour with its text',
    { primaryActionColor: '#000000', primaryActionTextColor: '#FFFFFF' },
    { primaryActionColor: '#000000', primaryActionTextColor: '#FFFFFF' },
  ],
  ['a text colour for a button that keeps its own', { primaryActionTextColor: '#FFFFFF' }, {}],
])('an edition with %s', (_, brand, changes) => {
  const before = { ...lightTheme };
  expect(brandTheme(lightTheme, brand)).toEqual({ ...before, ...changes });
  expect(lightTheme).toEqual(before);
});

test.each([
  [430, 26, 26],
  [375, 26, 23.2143],
  [320, 26, 20.8],
  [320, 8, 8],
  [430, 200, 140],
])('on a window of %d points %d becomes %d', async (width, size, scaled) => {
  vi.stubGlobal('innerWidth', width);
  vi.resetModules();
  const { ResponsiveSize } = await import('./responsive');
  expect(ResponsiveSize(size)).toBeCloseTo(scaled, 4);
});

test.each([
  [
    { mv: 24, mt: 8 },
    { marginVertical: 24, marginTop: 8 },
  ],
  [
    { mh: -16, mb: '50%' },
    { marginHorizontal: -16, marginBottom: '50%' },
  ],
  [{ mt: 'auto', ml: 0 }, { marginTop: 'auto' }],
])('the margins %j', (given, style) => {
  expect(takeMargins(given)[0]).toEqual(style);
});
