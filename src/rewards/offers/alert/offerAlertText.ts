import type { Brand } from '@/domain/entities';
import { universalLocationsLabel } from '@/domain/labels';
import type { Offer } from '@/store/records/wallet';

type NamedBrand = Pick<Brand, 'name' | 'groupId' | 'groupName'> & { locations: unknown[] };

/** Where the offer can be spent. */
export function brandSentence(brands: NamedBrand[], appName: string): string {
  const [first] = brands;
  if (!first)
    return `Spend at ${universalLocationsLabel()}+ restaurants, bars & cafes on ${appName}`;
  if (brands.length === 1 && first.locations.length === 1) return `Spend at ${first.name}.`;
  if (brands.length === 1 && first.locations.length > 1)
    return `Spend at any of the ${first.name} locations.`;
  return brands.some(({ groupId }) => groupId !== first.groupId)
    ? `Spend at ${brands.length} brands on ${appName}, including ${listNames(brands)}`
    : `Spend at any of the ${first.groupName} venues, including ${listNames(brands)}.`;
}

function listNames(brands: NamedBrand[]): string {
  const names = brands.slice(0, 3).map(({ name }) => name);
  const others = brands.length - names.length;
  if (others > 0) return `${names.join(', ')}, and ${others} more`;
  return names.join(names.length === 2 ? ' and ' : ', ');
}

export function withRedeemableTimes(
  sentence: string,
  offer: Pick<Offer, 'redeemableDetails' | 'redeemableDetailsShort'>,
): string {
  if (!offer.redeemableDetails) return sentence;
  const ended = sentence.endsWith('.') ? sentence : `${sentence}.`;
  return offer.redeemableDetailsShort ? `${ended}\n\n${offer.redeemableDetailsShort}` : ended;
}
