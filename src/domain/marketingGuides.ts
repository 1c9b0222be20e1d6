import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { getCloudinaryURL } from '@/core/images';
import { idOf, listOf, numberOf, requiredListOf, textOf } from '@/core/wire';

/** GET /api/v6/app/marketing_guides[?location_id=<id>] */
type MarketingGuidesReply = {
  guides: MarketingGuideRecord[];
  count: number;
  page: number;
  limit: number;
};

/** GET /api/v6/app/marketing_guides/<id> */
type MarketingGuideReply = { guide: MarketingGuideRecord };

export type MarketingGuideRecord = {
  id: number;
  slug: string;
  name: string;
  description: string;
  locations_count: number;
  /** Brand slugs in the guide's order. */
  brands: string[];
  hero_image_url?: string | null;
  image_url?: string | null;
};

/** A guide to chosen restaurants, such as the best patios. */
export type MarketingGuide = {
  id: number;
  slug: string;
  name: string;
  description: string;
  locationsCount: number;
  brands: string[];
  /** The place of each brand in the guide, by slug. */
  brandOrder: Record<string, number>;
  heroImageUrl?: string;
  imageUrl?: string;
};

const imageUrl = (path: string | undefined) => (path ? getCloudinaryURL(path).uri : undefined);

export function marketingGuideAdapter(record: MarketingGuideRecord): MarketingGuide {
  const brands = listOf(record.brands, textOf);
  return {
    id: idOf(record.id),
    slug: textOf(record.slug) ?? '',
    name: textOf(record.name) ?? '',
    description: textOf(record.description) ?? '',
    locationsCount: numberOf(record.locations_count) ?? 0,
    brands,
    brandOrder: Object.fromEntries(brands.map((slug, position) => [slug, position])),
    heroImageUrl: imageUrl(textOf(record.hero_image_url)),
    imageUrl: imageUrl(textOf(record.image_url)),
  };
}

export async function fetchMarketingGuides({ locationId }: { locationId?: number } = {}) {
  const { data } = await SavoraAPI().get<MarketingGuidesReply>('/api/v6/app/marketing_guides', {
    params: { location_id: locationId },
  });
  return {
    data: requiredListOf(data.guides, marketingGuideAdapter),
    total: numberOf(data.count) ?? 0,
    page: numberOf(data.page) ?? 1,
    limit: numberOf(data.limit) ?? 0,
  };
}

export async function fetchMarketingGuide(id: number): Promise<MarketingGuide> {
  const { data } = await SavoraAPI().get<MarketingGuideReply>(
    apiPath`/api/v6/app/marketing_guides/${id}`,
  );
  return marketingGuideAdapter(data.guide);
}
