import { expect, test } from 'vitest';
import { useOpenedCheckout } from '@/checkout/useOpenedCheckout';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { firstPage } from '@/payment/transaction/pagePlan';
import { backendInProcess, finish, SMALL_CITY } from '../inProcess';
import { screenWith, signInAs } from '../memberInProcess';

test.each([
  ['Osteria Lucia', 10_001, { tableNumber: '4' }, 'TableSelector'],
  ['Golden Pagoda, which has no register', 10_008, { tableNumber: '4' }, 'TicketSelector'],
  ['Smoke BBQ, which can’t be paid', 10_021, { tableNumber: '4' }, 'UnsupportedProvider'],
  ['Smoke BBQ, which can’t be paid', 10_021, { ticketCode: '417' }, 'UnsupportedProvider'],
])('a link to a bill at %s', async (_, locationId, number, page) => {
  await signInAs(backendInProcess(SMALL_CITY), 'ana');
  await finish(prefetchLocationRedemptionConfig(locationId));
  const { transaction, opening } = screenWith(() => useOpenedCheckout({ locationId, ...number }))();
  expect(firstPage(transaction, opening)).toBe(page);
});
