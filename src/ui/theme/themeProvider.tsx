import { type ReactNode, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBranding } from '../enterprises/appConfig';
import { brandTheme, lightTheme, setBrandColors, ThemeContext, type ThemeType, themes } from '.';
import { useMatchingSystem, useThemeType } from './themeType';

/** The theme that the app was last drawn in, for code outside views. */
export let CURRENT_GLOBAL_THEME = lightTheme;

type ProviderProps = { children?: ReactNode };

/** Draws the whole app in the theme that applies, in the edition's colours. */
export function GlobalThemeProvider({ children }: ProviderProps) {
  const type = useThemeType();
  useMatchingSystem(type);
  const { accentColor, accentTextColor, primaryActionColor, primaryActionTextColor } =
    useBranding();
  const insets = useSafeAreaInsets();
  // Every view that reads the theme is drawn again when it is handed a new one.
  const theme = useMemo(() => {
    const brand = { accentColor, accentTextColor, primaryActionColor, primaryActionTextColor };
    setBrandColors(brand);
    return { ...brandTheme(themes[type], brand), insets };
  }, [type, insets, accentColor, accentTextColor, primaryActionColor, primaryActionTextColor]);
  CURRENT_GLOBAL_THEME = theme;
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** Draws a part of the app in one theme, whatever the member chose and without the edition's colours. */
export function ThemeProvider({ theme: type, children }: ProviderProps & { theme: ThemeType }) {
  const insets = useSafeAreaInsets();
  const theme = useMemo(() => ({ ...themes[type], insets }), [type, insets]);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}
