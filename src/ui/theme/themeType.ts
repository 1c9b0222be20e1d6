import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { observable, useObserved } from '@/core/observable';
import { colorScheme } from '@/platform/display/colorScheme';
import { setTheme, type ThemeSetting } from '@/store/settingsSlice';
import { type RootState, useAppDispatch } from '@/store/store';
import { resolveThemeType } from '@/store/themeType';
import { useBranding } from '../enterprises/appConfig';

const settledScheme = observable(colorScheme.get());
let settling: ReturnType<typeof setTimeout>;

// A phone that puts the app away reports both looks in quick succession: only the last one counts.
colorScheme.subscribe((scheme) => {
  clearTimeout(settling);
  settling = setTimeout(() => settledScheme.set(scheme), 150);
});

/** The look that the device asks for, if any. */
export const useColorScheme = () => useObserved(settledScheme);

/** The edition's only theme, else the member's choice. */
function useThemeSetting(): ThemeSetting | undefined {
  const [only, ...others] = useBranding().restrictedThemes;
  const setting = useSelector(({ settings }: RootState) => settings.theme);
  return others.length === 0 && (only === 'light' || only === 'dark') ? only : setting;
}

/** The theme that the app is drawn in. */
export function useThemeType(): 'light' | 'dark' {
  const setting = useThemeSetting();
  const scheme = useColorScheme();
  const dispatch = useAppDispatch();

  const isOutdated = setting === 'classic';
  useEffect(() => {
    if (isOutdated) dispatch(setTheme('dark'));
  }, [isOutdated, dispatch]);

  return resolveThemeType(setting, scheme);
}

/** What the system draws over the app and beneath it looks like the app. */
export function useMatchingSystem(type: 'light' | 'dark'): void {
  const setting = useThemeSetting();
  const own = setting === 'system' ? undefined : resolveThemeType(setting);
  useEffect(() => colorScheme.impose(own), [own]);
  useEffect(() => colorScheme.matchButtons(type), [type]);
}

/** For views whose artwork is either light or dark. A theme forced on a part of the tree doesn't count. */
export const useSimpleThemeType = useThemeType;
