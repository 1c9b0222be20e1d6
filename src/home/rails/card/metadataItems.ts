/*
 * Builds the facts in a fixed order, with an empty label for each one that is unknown or not worth
 * showing, and then filters the empty ones out.
 */
import { colors } from '@/core/colors';
import { getStatusLabel, type OpenStatus } from '@/domain/hours/openingHours';

type MetadataItem = {
  id: 'rating' | 'status' | 'price' | 'proximity';
  label: string;
  color?: string;
  emphasize?: boolean;
  showStar?: boolean;
};

type Facts = { rating: number; status: OpenStatus; price?: string; proximity?: string };

/**
 * Spread after the general title, so these labels win; any other status keeps its title.
 */
const ownWords: Partial<Record<OpenStatus, Pick<MetadataItem, 'label' | 'color'>>> = {
  open: { label: 'Open' },
  closeSoon: { label: 'Closing Soon', color: colors.gold },
  openingSoon: { label: 'Opening Soon', color: colors.gold },
};

/** The short facts under a restaurant's name, as far as they are known and worth telling. */
export function metadataItems({ rating, status, price = '', proximity = '' }: Facts) {
  // A rating of 3.5 gives an empty label, 3.6 gives "3.6" and 4 gives "4.0". The rating must stay
  // first, since LocationFacts looks for the star there.
  const items: MetadataItem[] = [
    { id: 'rating', label: rating > 3.5 ? rating.toFixed(1) : '', emphasize: true, showStar: true },
    { id: 'status', label: getStatusLabel(status).title, ...ownWords[status] },
    { id: 'price', label: price },
    { id: 'proximity', label: proximity },
  ];
  return items.filter(({ label }) => label !== '');
}
