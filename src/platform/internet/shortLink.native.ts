// React Native's own `fetch` follows every redirect.
import { fetch } from 'expo/fetch';
import type { ShortLink } from './shortLink.types';

export const shortLink: ShortLink = {
  async resolve(address) {
    const reply = await fetch(address, { redirect: 'manual', credentials: 'omit' });
    return reply.headers.get('location') ?? reply.url;
  },
};
