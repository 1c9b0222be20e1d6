import { getOfferDuration } from '@/domain/wallet/offerDuration';

/** Stands within a text, and looks like it. */
export const OfferDuration = ({ date }: { date: Parameters<typeof getOfferDuration>[0] }) =>
  getOfferDuration(date);
