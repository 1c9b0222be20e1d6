import { StyleSheet } from 'react-native';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';

export const CARD_WIDTH = SCREEN_WIDTH - 2 * spacing.screenPadding;
export const PICTURE_HEIGHT = 180;

/** A result and its placeholder take the same room. */
export const frames = StyleSheet.create({
  row: { height: 73, justifyContent: 'center', marginHorizontal: spacing.screenPadding },
  card: {
    height: 260,
    marginHorizontal: spacing.screenPadding,
    borderRadius: 12,
    overflow: 'hidden',
  },
  picture: { height: PICTURE_HEIGHT },
  facts: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
});

export function useCardColors() {
  const { tileAction, separatorColor } = useTheme();
  return { card: { backgroundColor: tileAction }, picture: { backgroundColor: separatorColor } };
}
