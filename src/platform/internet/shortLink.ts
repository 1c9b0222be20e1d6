import type { ShortLink } from './shortLink.types';

export const shortLink: ShortLink = {
  // A browser hides where a redirect leads, unless it has followed it.
  resolve: async (address) => (await fetch(address, { credentials: 'omit' })).url,
};
