import { createContext, useContext } from 'react';
import { colors } from '@/core/colors';
import { screen } from '@/platform/display/screen';
import { device } from '@/platform/system/device';
import { getThemeType } from '@/store/themeType';
import { TOLVO_BUNDLE_PREFIX } from '../enterprises/builtInEnterprises';

export type ThemeType = 'light' | 'dark' | 'classic';

/** The colours that an edition of the app may bring along. */
type BrandColors = {
  accentColor?: string | null;
  accentTextColor?: string | null;
  primaryActionColor?: string | null;
  primaryActionTextColor?: string | null;
};

export type Theme = typeof colors & {
  type: ThemeType;
  statusBarStyle: 'dark-content' | 'light-content';
  /** The device's safe area; 0 in the static themes. */
  insets: { top: number; left: number; right: number; bottom: number };
  accentColor: string;
  accentTextColor: string;
  primaryActionColor: string;
  primaryActionTextColor: string;
  fontColor: string;
  subFontColor: string;
  /** For text that matters less. Unlike `subFontColor` it can be read on every ground of its theme. */
  secondaryTextColor: string;
  backgroundColor: string;
  borderColor: string;
  tileColor: string;
  tileAccent: string;
  tileAction: string;
  textFieldBackgroundColor: string;
  searchColor: string;
  placeholderColor: string;
  modalAccent: string;
  onboardingColor: string;
  separatorColor: string;
};

const shared = {
  ...colors,
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
  accentColor: colors.yellow,
  accentTextColor: 'black',
  primaryActionColor: colors.yellow,
  primaryActionTextColor: 'black',
  subFontColor: colors.subtleGrey,
};

export const lightTheme: Theme = {
  ...shared,
  type: 'light',
  statusBarStyle: 'dark-content',
  fontColor: colors.muddyBlue,
  secondaryTextColor: '#64636A',
  backgroundColor: colors.offWhite,
  borderColor: colors.lightGrey,
  tileColor: colors.white,
  tileAccent: '#F7F7F7',
  tileAction: '#F7F7F7',
  textFieldBackgroundColor: '#F3F3F3',
  placeholderColor: '#64636A',
  searchColor: '#FFFF',
  modalAccent: colors.white,
  onboardingColor: colors.offWhite,
  separatorColor: '#E5E5E5',
};

export const darkTheme: Theme = {
  ...shared,
  type: 'dark',
  statusBarStyle: 'light-content',
  fontColor: colors.offWhite,
  secondaryTextColor: colors.subtleGrey,
  backgroundColor: colors.midnight,
  borderColor: '#221B25',
  tileColor: colors.midnightLight,
  tileAccent: colors.midnightDark,
  tileAction: colors.midnightLighter,
  textFieldBackgroundColor: colors.midnightDark,
  placeholderColor: colors.subtleGrey,
  searchColor: colors.midnightLight,
  modalAccent: colors.midnightDark,
  onboardingColor: colors.midnightLight,
  separatorColor: '#413B42',
};

export const classicTheme: Theme = {
  ...shared,
  type: 'classic',
  statusBarStyle: 'light-content',
  fontColor: colors.offWhite,
  secondaryTextColor: colors.subtleGrey,
  backgroundColor: colors.navy,
  borderColor: '#1E1F44',
  tileColor: colors.royalBlue,
  tileAccent: '#21224C',
  tileAction: '#21224C',
  textFieldBackgroundColor: colors.royalBlue,
  placeholderColor: colors.subtleGrey,
  searchColor: '#151630',
  modalAccent: colors.royalBlue,
  onboardingColor: colors.royalBlue,
  separatorColor: colors.midnightLighter,
};

export const themes = { light: lightTheme, dark: darkTheme, classic: classicTheme };

export const ThemeContext = createContext(lightTheme);

/** The theme that this part of the view tree is drawn in. */
export const useTheme = () => useContext(ThemeContext);

/** A copy of the theme in the edition's colours. */
export function brandTheme(theme: Theme, brand: BrandColors): Theme {
  const branded = { ...theme };
  if (brand.accentColor) {
    branded.accentColor = brand.accentColor;
    branded.accentTextColor = brand.accentTextColor ?? theme.accentTextColor;
  }
  if (brand.primaryActionColor) {
    branded.primaryActionColor = brand.primaryActionColor;
    branded.primaryActionTextColor = brand.primaryActionTextColor || theme.primaryActionTextColor;
  }
  return branded;
}

let brandColors: BrandColors = {};

/** The theme provider tells which edition's colours it draws with. */
export const setBrandColors = (brand: BrandColors) => {
  brandColors = brand;
};

/** The theme for code outside views, in the edition's colours and without insets. */
export const getTheme = () => brandTheme(themes[getThemeType()], brandColors);

export const fonts = {
  bold: 'RethinkSans-Bold',
  medium: 'RethinkSans-Medium',
  regular: 'RethinkSans-Regular',
  semibold: 'RethinkSans-SemiBold',
  extrabold: 'RethinkSans-ExtraBold',
};

export const spacing = { tiny: 6, small: 12, medium: 14, screenPadding: 16 };

export const SCREEN_WIDTH = screen.width;
export const SCREEN_HEIGHT = screen.height;
/** As far as it could be measured at the start. Views read the theme's insets, which follow the window. */
export const STATUS_BAR_HEIGHT = screen.statusBarHeight;
export const SOFT_BAR_HEIGHT = screen.softBarHeight;
export const TAB_BAR_HEIGHT = SCREEN_WIDTH < 370 ? 80 : 100;

export const IS_TOLVO = device.bundleId.includes(TOLVO_BUNDLE_PREFIX);
