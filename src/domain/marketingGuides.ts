import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { getCloudinaryURL } from '@/core/images';

/** GET /api/v6/app/marketing_guides[?location_id=<id>] */
export type MarketingGuidesReply = {
  guides: MarketingGuideRecord[];
  count: number;
  page: number;
  limit: number;
};

/** GET /api/v6/app/marketing_guides/<id> */
export type MarketingGuideReply = { guide: MarketingGuideRecord };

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

const imageUrl = (path: string | null | undefined) =>
  path ? getCloudinaryURL(path).uri : undefined;

export const marketingGuideAdapter = (record: MarketingGuideRecord): MarketingGuide => ({
  id: record.id,
  slug: record.slug,
  name: record.name,
  description: record.description,
  locationsCount: record.locations_count,
  brands: record.brands,
  brandOrder: Object.fromEntries(record.brands.map((slug, position) => [slug, position])),
  heroImageUrl: imageUrl(record.hero_image_url),
  imageUrl: imageUrl(record.image_url),
});

export async function fetchMarketingGuides({ locationId }: { locationId?: number } = {}) {
  const { data } = await SavoraAPI().get<MarketingGuidesReply>('/api/v6/app/marketing_guides', {
    params: { location_id: locationId },
  });
  const { guides, count, page, limit } = data;
  return { data: guides.map(marketingGuideAdapter), total: count, page, limit };
}

export async function fetchMarketingGuide(id: number): Promise<MarketingGuide> {
  const { data } = await SavoraAPI().get<MarketingGuideReply>(
    apiPath`/api/v6/app/marketing_guides/${id}`,
  );
  return marketingGuideAdapter(data.guide);
}
