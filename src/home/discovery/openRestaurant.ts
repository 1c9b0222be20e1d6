import { NavigationRef } from '@/core/navigation';
import type { Location } from '@/domain/entities';

/** Through the reference, since a carousel may stand in a modal or an overlay. */
export const openRestaurant = ({ groupId, brandSlug, id }: Location) =>
  NavigationRef.current?.navigate('GroupDetail', { groupId, brandId: brandSlug, locationId: id });
