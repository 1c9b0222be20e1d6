import type { BrandGroup, Location } from '@/domain/entities';
import type { BlockKey } from '@/shell/routes';

type Situation = {
  group: Pick<BrandGroup, 'conditionalBalance' | 'isSelling'>;
  location?: Pick<Location, 'brandSlug'>;
  country?: string;
  hasCredit: boolean;
};

const LOW_BALANCE = 30;

/** The lower blocks of the page. A member who is short of balance is offered more first. */
export function blockOrder({ group, location, country, hasCredit }: Situation): BlockKey[] {
  const sellsFirst =
    group.conditionalBalance.value < LOW_BALANCE &&
    group.isSelling &&
    location?.brandSlug !== 'vyn';
  const order: BlockKey[] = sellsFirst
    ? ['top-up', 'locations', 'experiences', 'guides']
    : ['locations', 'experiences', 'top-up', 'guides'];
  return order
    .filter((key) => key !== 'top-up' || country !== 'US')
    .filter((key) => key !== 'experiences' || hasCredit);
}
