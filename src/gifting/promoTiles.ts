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
