import { SavoraAPI } from '@/core/api/SavoraAPI';

/** POST /api/v5/brands/refer. All as typed. */
export type RestaurantReferral = {
  restaurant_name: string;
  website: string;
  /** How the member knows the restaurant. */
  notes: string;
};

export const referRestaurant = (referral: RestaurantReferral) =>
  SavoraAPI().post('/api/v5/brands/refer', referral);
