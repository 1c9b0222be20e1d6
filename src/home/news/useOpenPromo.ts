import { useCallback } from 'react';
import { useSettings } from '@/domain/settingsHooks';
import { getCashBalance } from '@/domain/storeHooks';
import type { PurchasePromo } from '@/funds/cash/marketingPromos';
import { PromoType } from '@/funds/cash/promoType';
import type { PromoTile } from '@/gifting/promoTiles';
import { useDeepLink } from '@/shell/deepLinks';
import { useModal } from '@/ui/modals/useModal';

export type Promo = PurchasePromo | PromoTile;

/** Leads to what a promotion is about. A note opens its sheet, unless it is a link. */
export function useOpenPromo() {
  const { openModal } = useModal();
  const { handleDeepLink } = useDeepLink();
  const { country } = useSettings();
  const showBalance = getCashBalance() > 0;

  return useCallback(
    (promo: Promo) => {
      if (promo.type === PromoType.Purchase) openModal('TopUp', { showBalance });
      else if (promo.type === PromoType.Gifting)
        openModal('SendGift', {
          initialGiftType: 'purchase',
          allowTypeSelection: country !== 'US',
        });
      else if (promo.informationType === 'deeplink')
        // The link may be meant for a newer app than this one.
        handleDeepLink(promo.appDeeplink, true).catch(() => {});
      else
        openModal('InformationalPromo', {
          header: promo.sheetTitle ?? '',
          subheader: promo.sheetSubheader ?? '',
          content: promo.sheetBody ?? '',
          imageUrl: promo.heroImagePath ?? '',
          haveDeeplink: promo.haveDeeplink,
          sheetDeeplink: promo.sheetDeeplink,
          sheetCTA: promo.sheetCTA,
        });
    },
    [openModal, handleDeepLink, country, showBalance],
  );
}
