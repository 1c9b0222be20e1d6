import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { Brand, Location } from '@/domain/entities';
import type { TabStatus } from '@/store/records/transaction';
import { editionLogo } from '@/ui/enterprises/editionLogo';
import { transformOpenTabTransaction } from '../history/openTabTransaction';
import { createTicketFromTab, transformTabToTransaction } from './transformTab';

const tabIn = (status: TabStatus) =>
  transformOpenTabTransaction({
    id: 7,
    code: '417902',
    status,
    location_id: 12,
    amount: '38.10',
    tip_amount: '7.20',
    created_at: '2026-03-02T20:00:00Z',
    line_items: [{ name: 'Negroni', price: '13.00', quantity: 2, modifiers: [{ name: 'Neat' }] }],
    taxes: [
      { tax_name: 'State', display_amount: 1.1 },
      { tax_name: 'City', display_amount: '2.20' },
    ],
    service_charges: [{ type: 'corkage_fee', label: 'Corkage', amount: 10, due: 0 }],
  });

test('as a bill, a tab is due from the account without its tip', () => {
  expect(createTicketFromTab(tabIn('open'))).toMatchObject({
    ticketCode: '417902',
    billTotalAmount: money(38.1),
    currentTransaction: { accountAmount: money(38.1), cardAmount: money(0) },
    combinedTaxAmount: money(3.3),
    lineItems: [{ price: money(13), modifiers: [{ price: money(0), quantity: 1 }] }],
    serviceCharges: [{ total: money(10), remaining: money(0), displayCharge: false }],
  });
});

test.each<[TabStatus, string, string]>([
  ['open', 'In progress', 'Tab Open'],
  ['closed', 'Processing', 'Pending charges'],
  ['settling', 'Processing', 'Pending charges'],
  ['stripe_error_no_holds', 'Card declined', 'Card Declined'],
  ['stripe_error_pending_holds', 'Card declined', 'Card Limit Reached'],
])('in the history, a tab that is %s reads "%s" and "%s"', (status, label, pickupLabel) => {
  expect(transformTabToTransaction(tabIn(status))).toMatchObject({
    label,
    order: { pickupLabel },
    amount: 45.3,
  });
});

test('a tab bears its restaurant’s name and logo, where the catalog knows them', () => {
  const brand = { name: 'Velvet Room', logo: { dark: { uri: 'velvet.png' } } } as Brand;
  expect(
    transformTabToTransaction(tabIn('open'), { name: 'Soho' } as Location, brand),
  ).toMatchObject({ title: 'Velvet Room', locationLabel: 'Soho', logo: brand.logo });
  expect(transformTabToTransaction(tabIn('open'))).toMatchObject({
    title: 'Restaurant',
    locationLabel: 'Unknown Location',
    logo: editionLogo(),
  });
});
