import { createContext, useContext } from 'react';
import { SCREEN_WIDTH, spacing } from '@/ui/theme';

export type NewsFeedVariant = 'default' | 'newExplore';

/** So much of the second tile shows below the first. */
export const TILE_STACK_OFFSET = 15;
export const STACK_TILE_WIDTH = SCREEN_WIDTH - 2 * spacing.screenPadding;
export const STACK_TILE_HEIGHT = (STACK_TILE_WIDTH / 328) * 131;
export const STACK_TILE_HEIGHT_NEW_EXPLORE = 128;

/** On a narrow phone logo and close button move outwards, and the description is smaller. */
export const IS_NARROW = SCREEN_WIDTH < 370;

/** `inset` is from the tile's upper and right edges. */
export const CLOSE_BUTTON = { size: 30, inset: IS_NARROW ? 4 : 15 };

export const getStackTileHeight = (variant: NewsFeedVariant) =>
  variant === 'newExplore' ? STACK_TILE_HEIGHT_NEW_EXPLORE : STACK_TILE_HEIGHT;

export const NewsFeedVariantContext = createContext<NewsFeedVariant>('default');

/** The variant of the stack that a tile lies in. */
export const useNewsFeedVariant = () => useContext(NewsFeedVariantContext);
