/*
 * Gives the gallery's pages their shared frame: a header with links, titled sections and captions.
 * The gallery has no router here; page and theme travel in the query string that `addressOf`
 * builds, and `PageLink` makes it the target of a link. `PageHeader` takes the current theme from
 * `useTheme` and marks that theme's link as the current one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts, spacing, type ThemeType, useTheme } from '@/ui/theme';
import { BaseText, InfoText, SectionTitle, Title } from '@/ui/typography';

const themeTypes: ThemeType[] = ['light', 'dark', 'classic'];

/**
 * An empty page name stands for the list of pages: `addressOf('', 'dark')` gives
 * `?page=&theme=dark`. Nothing is escaped, so names have to be plain words.
 */
export const addressOf = (page: string, theme: ThemeType) => `?page=${page}&theme=${theme}`;

/** The title of a page, the way back to the list, and the same page in the other themes. */
export function PageHeader({ page, title }: { page: string; title: string }) {
  // `type` goes into the "All pages" link too, so that going back keeps the theme.
  const { type, borderColor } = useTheme();
  return (
    <View style={[styles.header, { borderColor }]}>
      <Title accessibilityRole="header">{title}</Title>
      <View style={styles.links}>
        {page !== '' && <PageLink label="All pages" address={addressOf('', type)} />}
        {themeTypes.map((theme) => (
          <PageLink
            key={theme}
            label={theme}
            address={addressOf(page, theme)}
            isCurrent={theme === type}
          />
        ))}
      </View>
    </View>
  );
}

type PageLinkProps = { label: string; address: string; isCurrent?: boolean };

/** Only a browser ever shows the gallery: there texts can be links. */
export const PageLink = ({ label, address, isCurrent }: PageLinkProps) => (
  <BaseText
    {...({ href: address, 'aria-current': isCurrent ? 'page' : undefined } as object)}
    style={[styles.link, isCurrent && styles.current]}
  >
    {label}
  </BaseText>
);

type SectionProps = {
  title: string;
  children: ReactNode /** Up to the edges of the screen. */;
  wide?: boolean;
};

/**
 * `wide` takes the side margins from the content alone; the title keeps them.
 */
export const Section = ({ title, children, wide = false }: SectionProps) => (
  <View style={styles.section}>
    <SectionTitle accessibilityRole="header" style={styles.inset}>
      {title}
    </SectionTitle>
    <View style={[styles.specimens, !wide && styles.inset]}>{children}</View>
  </View>
);

/** What a specimen shows, above it. */
export const Caption = ({ text }: { text: string }) => (
  <InfoText color="secondaryTextColor" mt={8}>
    {text}
  </InfoText>
);

const styles = StyleSheet.create({
  header: { gap: 8, padding: spacing.screenPadding, borderBottomWidth: 1 },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  link: { paddingVertical: 6 },
  current: { fontFamily: fonts.bold, textDecorationLine: 'underline' },
  section: { paddingTop: 24 },
  inset: { marginHorizontal: spacing.screenPadding },
  specimens: { gap: 12, marginTop: 14 },
});
