import type { OpenTabRecord } from '@/payment/history/openTabTransaction';
import type { TabStatus } from '@/store/records/transaction';
import type { Restaurants } from './city';
import { firstLocationOf } from './receipts';

export function createTabs(restaurants: Restaurants, time: number) {
  const tab = (id: number, brandSlug: string, status: TabStatus): OpenTabRecord => ({
    id,
    code: `${417_000 + id}`,
    status,
    location_id: firstLocationOf(restaurants, brandSlug),
    amount: '38.50',
    tip_amount: null,
    created_at: new Date(time - 50 * 60_000).toISOString(),
  });
  return {
    open: tab(901, 'velvet-room', 'open'),
    declined: tab(902, 'rail-yard-brewing', 'stripe_error_no_holds'),
  };
}
