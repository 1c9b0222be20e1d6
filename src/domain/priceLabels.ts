import type { CheckAverage } from '@/store/records/catalog';

export const PRICE_LABELS: Record<CheckAverage, string> = {
  very_low: '$',
  low: '$',
  mid: '$$',
  high: '$$$',
  very_high: '$$$$',
};

type Priced = { checkAverage?: CheckAverage };

export const getLocationPriceLabel = (location: Priced | null | undefined): string | undefined =>
  location?.checkAverage && PRICE_LABELS[location.checkAverage];
