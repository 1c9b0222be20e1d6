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
