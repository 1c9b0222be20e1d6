import { isAvailableAsync, requestReview } from 'expo-store-review';
import type { StoreReview } from './storeReview.types';

export const storeReview: StoreReview = {
  isAvailable: isAvailableAsync,
  // Neither system tells whether its prompt has shown: a request that it takes counts as shown.
  request: () => requestReview().then(() => true),
};
