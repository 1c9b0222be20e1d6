import { SCREEN_WIDTH, spacing } from '@/ui/theme';

/** The next card shows at the screen's edge. */
export const CARD_WIDTH = SCREEN_WIDTH - 2 * spacing.screenPadding - 69;
export const PICTURE_HEIGHT = 165;
export const CARD_HEIGHT = PICTURE_HEIGHT + 78;
export const CARD_RADIUS = 12;
