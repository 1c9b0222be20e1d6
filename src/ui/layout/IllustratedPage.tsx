/*
 * Lays out a page in two parts: the sheet takes the height its words and children need, and the
 * picture is centred in what is left. The theme colours the area behind the picture and the
 * sheet's outline.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts, SCREEN_HEIGHT, useTheme } from '../theme';
import { useHeadlineFont } from '../theme/headlineFont';
import { Label, Title } from '../typography';

type IllustratedPageProps = {
  picture: ReactNode;
  title: string;
  description: ReactNode;
  /** Below the description. */
  children?: ReactNode;
};

/** A picture, and under it a sheet with a few words. The sheet is white in every theme. */
export function IllustratedPage({ picture, title, description, children }: IllustratedPageProps) {
  const { type, onboardingColor, borderColor } = useTheme();
  const headline = useHeadlineFont();
  // The words have a fixed colour because the sheet stays white; a theme's font colour could
  // vanish on it. Only a light theme gets the outline.
  return (
    <View style={[styles.page, { backgroundColor: onboardingColor }]}>
      <View style={styles.picture}>{picture}</View>
      <View style={[styles.sheet, type === 'light' && [styles.outlined, { borderColor }]]}>
        <Title center accessibilityRole="header" color="muddyBlue" style={[styles.title, headline]}>
          {title}
        </Title>
        <Label center color="muddyBlue" style={styles.description}>
          {description}
        </Label>
        {children}
      </View>
    </View>
  );
}

/**
 * The sheet takes at least a fifth of the screen's height, so 160 points of 800, and grows with
 * longer text.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sheet: {
    gap: 12,
    minHeight: SCREEN_HEIGHT * 0.2,
    paddingTop: 32,
    paddingBottom: 16,
    paddingHorizontal: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'white',
  },
  outlined: { borderWidth: 1, borderBottomWidth: 0 },
  title: { fontFamily: fonts.extrabold, lineHeight: 32 },
  description: { lineHeight: 24 },
});
