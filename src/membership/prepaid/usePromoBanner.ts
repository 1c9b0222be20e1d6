import { useState } from 'react';
import { refreshCash } from '@/domain/wallet/cashCache';
import { useCountdownTimer } from '@/domain/wallet/countdown';
import { useMarketingPromos } from '@/funds/cash/marketingPromos';

/** Long past: a promotion without a last day counts as over. */
const FALLBACK_END = '2024-03-31';

/** How long the running promotion lasts. When it ends, the prices are read again. */
export function usePromoBanner(): { label?: string } {
  const [promo] = useMarketingPromos().promoTiles;
  const endDate = promo?.endDate || FALLBACK_END;
  // By its date, since the promotion may arrive after the screen has found that there is none.
  const [expiredDate, setExpiredDate] = useState<string>();

  const { formattedTimeRemainingLabel } = useCountdownTimer({
    expirationDate: endDate,
    onCountdownExpiration() {
      refreshCash().catch(() => {});
      setExpiredDate(endDate);
    },
  });
  return promo && expiredDate !== endDate ? { label: formattedTimeRemainingLabel } : {};
}
