/*
 * Fills the page with an icon, a heading and a sentence that names the location. It reads nothing
 * else from the page props, and a missing location leaves the name blank instead of throwing.
 */
import { StyleSheet, View } from 'react-native';
import { BookIcon } from '@/ui/icons/things';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import type { MenuPageProps } from '../menuPages';

/** The catalog promises a menu that the location's details don't have. */
export function NoMenu({ location }: MenuPageProps) {
  const { secondaryTextColor } = useTheme();
  return (
    <View style={styles.page}>
      <BookIcon width={44} height={44} fill={secondaryTextColor} />
      <Heading center mt={8}>
        No menu here
      </Heading>
      <InfoText center color="secondaryTextColor" style={styles.words}>
        {location?.name} hasn’t shared its menu with the app yet.
      </InfoText>
    </View>
  );
}

/**
 * The side padding is twice the screen's usual one, which keeps the centred sentence narrow.
 */
const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: 8,
    marginTop: 100,
    paddingHorizontal: 2 * spacing.screenPadding,
  },
  words: { lineHeight: 20 },
});
