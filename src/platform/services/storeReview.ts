import type { StoreReview } from './storeReview.types';

export const storeReview: StoreReview = {
  isAvailable: async () => false,
  request: async () => false,
};
