import { createContext, useContext } from 'react';
import { SCREEN_WIDTH, spacing } from '@/ui/theme';

export type NewsFeedVariant = 'default' | 'newExplore';

/** So much of the second tile shows below the first. */
export const TILE_STACK_OFFSET = 15;
export const STACK_TILE_WIDTH = SCREEN_WIDTH - 2 * spacing.screenPadding;
export const STACK_TILE_HEIGHT = (STACK_TILE_WIDTH / 328) * 131;
export const STACK_TILE_HEIGHT_NEW_EXPLORE = 128;

export const getStackTileHeight = (variant: NewsFeedVariant) =>
  variant === 'newExplore' ? STACK_TILE_HEIGHT_NEW_EXPLORE : STACK_TILE_HEIGHT;

export const NewsFeedVariantContext = createContext<NewsFeedVariant>('default');

/** The variant of the stack that a tile lies in. */
export const useNewsFeedVariant = () => useContext(NewsFeedVariantContext);
