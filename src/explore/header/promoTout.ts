import { now } from '@/core/clock';
import { capitalize } from '@/domain/labels';
import { getEndDateWithTimeInCDT } from '@/domain/wallet/countdown';
import { PromoType } from '@/funds/cash/promoType';
import type { PromoTile } from '@/gifting/promoTiles';
import type { Promo } from '@/home/news/useOpenPromo';

const endOf = ({ endDate }: Promo) => getEndDateWithTimeInCDT(endDate).toMillis();

/** A promotion without an end date counts as over. */
export const isRunning = (promo: Promo) => now() < endOf(promo);

/** The running campaign that ends first, else the first note that is meant for the map. */
export function chooseTout(
  campaigns: Promo[],
  notes: PromoTile[],
): { tileInfo: Promo; ctaLabel: string } | undefined {
  const [campaign] = campaigns.filter(isRunning).sort((one, other) => endOf(one) - endOf(other));
  if (campaign) return { tileInfo: campaign, ctaLabel: 'Shop Now' };
  const note = notes.find(({ showAsMapHeader }) => showAsMapHeader);
  return note && { tileInfo: note, ctaLabel: 'Learn More' };
}

/** "Ends in 3 days • Shop Now". A note has a countdown only when it asks for one. */
export function toutSubtitle(promo: Promo, timeLeft: string, ctaLabel: string): string {
  const hasCountdown = promo.type !== PromoType.Informational || promo.showCountDown === true;
  return hasCountdown ? `${capitalize(timeLeft.toLowerCase())} • ${ctaLabel}` : ctaLabel;
}

/** A kind of note that this app doesn't know leads nowhere. */
export const leadsSomewhere = (promo: Promo): boolean =>
  promo.type !== PromoType.Informational ||
  promo.informationType === 'information_sheet' ||
  promo.informationType === 'deeplink';
