import { useState } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { type PersistedQueryOptions, usePersistedQuery } from '@/core/queryCache';
import { idOf, requiredListOf, textOf } from '@/core/wire';
import { PromoType } from './promoType';

/** GET /api/v5/savora_cash/promotions gives a list of these. */
export type PurchasePromoRecord = {
  id: number;
  slug: string;
  promotion_name: string;
  app_title: string;
  app_subheader?: string | null;
  end_date: string;
  custom_promotion_icon_cloudinary_path?: string | null;
  co_branding_hero_image_url?: string | null;
  co_branding_logo_lockup_url?: string | null;
};

/** A campaign for buying cash. */
export type PurchasePromo = {
  type: typeof PromoType.Purchase;
  id: number;
  slug: string;
  /** Sent with purchases and their events. */
  campaignName?: string;
  title: string;
  subtitle: string;
  /** Its last day, such as "2026-01-05". */
  endDate: string;
  customPromotionIconCloudinaryPath?: string;
  coBrandingHeroImageUrl?: string;
  coBrandingLogoLockupUrl?: string;
};

type MarketingPromos = { promoTiles: PurchasePromo[]; lastUpdatedAt: number };

const toPromo = (record: PurchasePromoRecord): PurchasePromo => ({
  type: PromoType.Purchase,
  id: idOf(record.id),
  slug: textOf(record.slug) ?? '',
  campaignName: textOf(record.promotion_name),
  title: textOf(record.app_title) ?? '',
  subtitle: textOf(record.app_subheader) ?? '',
  endDate: textOf(record.end_date) ?? '',
  customPromotionIconCloudinaryPath: textOf(record.custom_promotion_icon_cloudinary_path),
  coBrandingHeroImageUrl: textOf(record.co_branding_hero_image_url),
  coBrandingLogoLockupUrl: textOf(record.co_branding_logo_lockup_url),
});

export async function getMarketingPromos(): Promise<MarketingPromos> {
  const { data } = await SavoraAPI().get<PurchasePromoRecord[]>('/api/v5/savora_cash/promotions');
  return { promoTiles: requiredListOf(data, toPromo), lastUpdatedAt: now() };
}

type Options = Omit<PersistedQueryOptions<MarketingPromos>, 'initialState'>;

export function useMarketingPromos(options: Options = {}) {
  const [none] = useState<MarketingPromos>(() => ({ promoTiles: [], lastUpdatedAt: now() }));
  const {
    data = none,
    update,
    loading,
  } = usePersistedQuery('marketingPromos', getMarketingPromos, options);
  return { ...data, update, loading };
}

export const useActiveMarketingCampaign = () => useMarketingPromos().promoTiles[0]?.campaignName;
