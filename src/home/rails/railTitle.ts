import { unpluralize } from '@/domain/labels';
import type { CarouselConfig } from '../feed/homeFeed';

export function getRailTitle({ name, type }: Pick<CarouselConfig, 'name' | 'type'>, count: number) {
  if (type === 'for_you') return 'Featured';
  if (type === 'house_accounts' || name === 'My Spots' || name === 'My House Accounts')
    return 'Your Spots';
  return unpluralize(count, name);
}
