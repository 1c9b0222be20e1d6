import { icon } from '@/ui/icons/drawing';

/** A compass whose needle has a hole. */
export const ExploreIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines: 'M2 12a10 10 0 1 1 20 0 10 10 0 0 1 -20 0z',
  solid: 'M16.8 7.2 13.9 13.9 7.2 16.8 10.1 10.1zM12 10.7a1.3 1.3 0 1 0 0 2.6 1.3 1.3 0 0 0 0-2.6z',
});

export const ShopIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines:
    'M4 10.5V21h16V10.5M3 9l1.8-6h14.4L21 9a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0zM9.5 21v-6h5v6',
});
