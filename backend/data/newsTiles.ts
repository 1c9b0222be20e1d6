/*
 * Builds the promotion tiles for a given time in milliseconds, so their end dates move along with
 * it. Of the two informational tiles, one carries the text of its own sheet and the other only a
 * link into the app; the gifting tile has neither.
 */
import type { PromoTileRecord } from '@/gifting/promoTiles';

const DAY = 86_400_000;

export function createNewsTiles(time: number): PromoTileRecord[] {
  // The first ten characters of an ISO string are the calendar date in UTC. The time of day is
  // dropped, and close to midnight the result can differ from the local date. Two tiles share this
  // value, while the last one computes its own, three days ahead.
  const end_date = new Date(time + 30 * DAY).toISOString().slice(0, 10);
  return [
    {
      id: 61,
      promotion_type: 'informational',
      promotion_slug: 'restaurant-week',
      promotion_name: 'Restaurant Week',
      title: 'Restaurant Week is here',
      subheader: 'Set menus at 60 restaurants',
      end_date,
      information_type: 'information_sheet',
      info_sheet_subheader: 'Seven days, sixty kitchens',
      info_sheet_title: 'Restaurant Week is here',
      info_sheet_body:
        'Three courses for $45 at sixty restaurants of the city, with your usual cash back on top. No code needed: pay your bill in the app as always.',
      info_sheet_deeplink: 'savora://map/reservations',
      have_deeplink: true,
      cta_button: 'Find a table',
      hero_image: { path: 'dining/restaurant-week.jpg' },
      show_count_down_timer: false,
      show_as_map_header: true,
    },
    {
      id: 62,
      promotion_type: 'gifting',
      promotion_slug: 'spring-gifts',
      promotion_name: 'Spring Gifts',
      title: 'Give $50, get $5',
      subheader: 'On every gift this month',
      end_date,
    },
    {
      id: 63,
      promotion_type: 'informational',
      promotion_slug: 'fresh-rewards',
      promotion_name: 'Fresh Rewards',
      title: 'New offers are in',
      subheader: 'Claim yours before they go',
      end_date: new Date(time + 3 * DAY).toISOString().slice(0, 10),
      information_type: 'deeplink',
      app_deeplink: 'savora://rewards',
    },
  ];
}
