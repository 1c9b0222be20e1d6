import type { Offer } from '@/store/records/wallet';

type Dated = Pick<Offer, 'expiresAt' | 'endAt'>;
type Designed = Pick<Offer, 'offerDesignTreatment'>;

/** In milliseconds. */
export function offerExpiry({ expiresAt, endAt }: Dated): number | undefined {
  const end = expiresAt ?? endAt;
  return end === undefined ? undefined : new Date(end).getTime();
}

/** The earliest first, those that never expire last. */
export function sortByExpiry<T extends Dated>(offers: T[]): T[] {
  const endOf = (offer: T) => offerExpiry(offer) ?? Number.MAX_SAFE_INTEGER;
  return [...offers].sort((one, other) => endOf(one) - endOf(other));
}

export const isLimitedTime = (offer: Designed) => offer.offerDesignTreatment === 'limited_time';

export const sortLimitedTimeFirst = <T extends Designed>(offers: T[]): T[] => [
  ...offers.filter(isLimitedTime),
  ...offers.filter((offer) => !isLimitedTime(offer)),
];
