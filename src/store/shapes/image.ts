import type { RemoteImage } from '@/core/images';
import { choice, index, optional, record, text } from '@/core/shapes';

export const image = record<RemoteImage>({
  uri: text,
  priority: optional(choice('low', 'normal', 'high')),
  cache: optional(choice('immutable', 'web', 'cacheOnly')),
  headers: optional(index(text)),
});
