import type { ComponentType } from 'react';
import type { BlockKey } from '@/shell/routes';
import { BrandBlock } from './BrandBlock';
import type { BlockProps } from './blockProps';
import { ExperiencesBlock } from './ExperiencesBlock';
import { GiftingBlock } from './GiftingBlock';
import { GuidesBlock } from './GuidesBlock';
import { LocationBlock } from './locations/LocationBlock';
import { TopUpBlock } from './TopUpBlock';

/** The lower blocks of a restaurant's page. One that has nothing to show takes no room. */
export const GroupDetailBlocks: Record<BlockKey, ComponentType<BlockProps>> = {
  brands: BrandBlock,
  experiences: ExperiencesBlock,
  'top-up': TopUpBlock,
  locations: LocationBlock,
  gifting: GiftingBlock,
  guides: GuidesBlock,
};
