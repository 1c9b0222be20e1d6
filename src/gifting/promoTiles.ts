import { useState } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { config } from '@/core/config';
import { type PersistedQueryOptions, usePersistedQuery } from '@/core/queryCache';
import { flagOf, idOf, oneOf, requiredListOf, textOf } from '@/core/wire';
import { PromoType } from '@/funds/cash/promoType';

/** GET /api/v5/newsfeed_tiles: "gifting" campaigns and "informational" notes. */
export type PromoTileRecord = {
  id: number;
  promotion_type: string;
  promotion_slug: string;
  promotion_name: string;
  title: string;
  subheader: string;
  /** A calendar date. */
  end_date: string;
  custom_promotion_icon_url?: string | null;

  // Of informational notes only
  information_type?: 'information_sheet' | 'deeplink';
  /** Where the tile itself leads. */
  app_deeplink?: string;
  info_sheet_title?: string;
  info_sheet_subheader?: string;
  info_sheet_body?: string;
  info_sheet_deeplink?: string;
  /** Whether the sheet's button follows the sheet's link. */
  have_deeplink?: boolean;
  cta_button?: string | null;
  hero_image?: { path: string } | null;
  show_count_down_timer?: boolean;
  show_as_map_header?: boolean;
};

export type PromoTile = {
  type: typeof PromoType.Gifting | typeof PromoType.Informational;
  id: number;
  slug: string;
  /** Sent with purchases and their events. */
  campaignName?: string;
  title: string;
  subtitle: string;
  /** Its last day, such as "2026-01-05". */
  endDate: string;

  // Of informational notes only
  customPromotionIconCloudinaryPath?: string;
  sheetTitle?: string;
  sheetSubheader?: string;
  sheetBody?: string;
  sheetCTA?: string;
  sheetDeeplink?: string;
  heroImagePath?: string;
  /** Absent counts as true. */
  showCountDown?: boolean;
  haveDeeplink?: boolean;
  appDeeplink?: string;
  /** With "deeplink" a press follows `appDeeplink`, with any other it opens the sheet. */
  informationType?: string;
  showAsMapHeader?: boolean;
};

export type PromoGroup = { promoTiles: PromoTile[]; lastUpdatedAt: number };

type Promos = { giftingPromos: PromoGroup; informationalPromos: PromoGroup };

const STAGING_CLOUD = 'Quorvel-test';

/** The server sends the icon's whole address, where the app wants its path at the CDN. */
function iconPath(address = ''): string | undefined {
  const folder = [config.CLOUDINARY_CLOUD_NAME, STAGING_CLOUD]
    .map((cloud) => `${config.CDN_ENDPOINT}/${cloud}/image/upload/`)
    .find((start) => address.startsWith(start));
  return folder && address.slice(folder.length);
}

function toPromoTile(record: PromoTileRecord): PromoTile | undefined {
  const tile = {
    id: idOf(record.id),
    slug: textOf(record.promotion_slug) ?? '',
    campaignName: textOf(record.promotion_name),
    title: textOf(record.title) ?? '',
    subtitle: textOf(record.subheader) ?? '',
    endDate: textOf(record.end_date) ?? '',
  };
  if (record.promotion_type === 'gifting') return { ...tile, type: PromoType.Gifting };
  if (record.promotion_type !== 'informational') return undefined;
  return {
    ...tile,
    type: PromoType.Informational,
    customPromotionIconCloudinaryPath: iconPath(textOf(record.custom_promotion_icon_url)),
    sheetTitle: textOf(record.info_sheet_title),
    sheetSubheader: textOf(record.info_sheet_subheader),
    sheetBody: textOf(record.info_sheet_body),
    sheetCTA: textOf(record.cta_button),
    sheetDeeplink: textOf(record.info_sheet_deeplink),
    heroImagePath: textOf(record.hero_image?.path),
    showCountDown: oneOf(record.show_count_down_timer, [true, false]),
    haveDeeplink: flagOf(record.have_deeplink),
    appDeeplink: textOf(record.app_deeplink),
    informationType: textOf(record.information_type),
    showAsMapHeader: flagOf(record.show_as_map_header),
  };
}

function byKind(tiles: PromoTile[]): Promos {
  const lastUpdatedAt = now();
  const groupOf = (kind: PromoType): PromoGroup => ({
    promoTiles: tiles.filter(({ type }) => type === kind),
    lastUpdatedAt,
  });
  return {
    giftingPromos: groupOf(PromoType.Gifting),
    informationalPromos: groupOf(PromoType.Informational),
  };
}

export async function getPromos(): Promise<Promos> {
  const { data } = await SavoraAPI().get<PromoTileRecord[]>('/api/v5/newsfeed_tiles');
  return byKind(requiredListOf(data, toPromoTile));
}

export function usePromos(options: Omit<PersistedQueryOptions<Promos>, 'initialState'> = {}) {
  const [none] = useState(() => byKind([]));
  const {
    data = none,
    loading,
    update,
  } = usePersistedQuery('giftingAndInformationalPromos', getPromos, options);
  return { ...data, loading, updatePromos: update };
}

export const useActiveGiftingCampaign = () => usePromos().giftingPromos.promoTiles[0]?.campaignName;
