import type { Location } from '@/domain/entities';
import { openRestaurantPage } from '@/shell/openRestaurantPage';

export const openRestaurant = ({ groupId, brandSlug, id }: Location) =>
  openRestaurantPage({ groupId, brandId: brandSlug, locationId: id });
