import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { observable, useObserved } from '@/core/observable';
import { colorScheme } from '@/platform/display/colorScheme';
import { setTheme } from '@/store/settingsSlice';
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

/** The theme that the app is drawn in: the edition's only one, else the member's choice. */
export function useThemeType(): 'light' | 'dark' {
  const { restrictedThemes } = useBranding();
  const setting = useSelector(({ settings }: RootState) => settings.theme);
  const scheme = useColorScheme();
  const dispatch = useAppDispatch();

  const [only] = restrictedThemes;
  const isFixed = restrictedThemes.length === 1 && (only === 'light' || only === 'dark');
  const isOutdated = !isFixed && setting === 'classic';
  useEffect(() => {
    if (isOutdated) dispatch(setTheme('dark'));
  }, [isOutdated, dispatch]);

  return isFixed ? only : resolveThemeType(setting, scheme);
}

/** For views whose artwork is either light or dark. A theme forced on a part of the tree doesn't count. */
export const useSimpleThemeType = useThemeType;
