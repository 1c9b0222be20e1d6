import { expect, test } from 'vitest';
import { firstPage, type Opening, type PlannedCheckout, pagePlan } from './pagePlan';

const register = { type: 'POS', subType: 'table_ticket', supportsTicketScan: false, prefixes: [] };
const scanner = { ...register, supportsTicketScan: true, prefixes: ['12', '45'] };
const typed = { ...register, type: 'legacy' };
const chain = { locations: [1, 2] };
const bill = { isPOSEnabled: true };

const atLocation = { hasBrand: true, hasLocation: true };
const byLink = { hasLocation: true };

// The page that opens is marked with a star.
test.each<[string, Partial<Opening>, Partial<PlannedCheckout>, string]>([
  ['"PAY"', {}, {}, '*BrandedLocationSelector UnsupportedProvider'],
  ['"PAY" in New Zealand', { country: 'NZL' }, {}, '*UnsupportedProvider'],
  ['a chain', { hasBrand: true }, { brand: chain }, '*SelectLocation UnsupportedProvider'],
  [
    'a chosen location brings its pages',
    {},
    { brand: chain, provider: register, isTipEnabled: true },
    '*BrandedLocationSelector TicketSelector LegacyGratuity',
  ],
  [
    'a bill of the register brings tip and review',
    atLocation,
    { provider: register, ticket: bill },
    '*TicketSelector LegacyGratuity LegacyReview',
  ],
  [
    'the same in the new flow',
    { ...atLocation, isNewFlow: true },
    { provider: register, ticket: bill },
    '*TicketSelector Gratuity Review',
  ],
  [
    'a typed bill where nobody tips',
    atLocation,
    { provider: typed, ticket: { isPOSEnabled: false } },
    '*TicketSelector LegacyReview',
  ],
  [
    'an automatic gratuity asks for the tip step',
    atLocation,
    { provider: typed, autoGratuityConfig: { enabled: true } },
    '*TicketSelector LegacyGratuity',
  ],
  [
    'the prefix comes before the scanner',
    atLocation,
    { brand: chain, provider: scanner },
    'SelectLocation *PrefillSelector TicketScanner',
  ],
  [
    'a link with a check number needs neither',
    { ...byLink, ticketCode: '417' },
    { provider: scanner },
    'BrandedLocationSelector *TicketSelector',
  ],
  [
    'a table counts before a check number',
    { ...byLink, tableNumber: '4', ticketCode: '417' },
    { provider: scanner },
    'BrandedLocationSelector *TableSelector',
  ],
  [
    'the bill of a table is found, and nothing asks for it again',
    { ...byLink, tableNumber: '4' },
    { provider: { ...register, subType: 'counter_open' }, ticket: bill },
    'BrandedLocationSelector *TableSelector LegacyGratuity LegacyReview',
  ],
  [
    'a link to a restaurant that can’t be paid',
    byLink,
    {},
    'BrandedLocationSelector *UnsupportedProvider',
  ],
  [
    'a counter',
    byLink,
    { provider: { ...register, subType: 'counter_open' } },
    'BrandedLocationSelector *OpenTicketSelector',
  ],
  [
    'a register of another kind',
    atLocation,
    { provider: { ...register, subType: 'kiosk' } },
    '*UnsupportedProvider',
  ],
  [
    'a tab',
    { ...atLocation, openTab: true },
    { provider: register, location: { openTabSupported: true } },
    'TicketSelector *OpenTab',
  ],
  [
    'a tab where there are none',
    { ...atLocation, openTab: true },
    { brand: chain, provider: register },
    'SelectLocation *TicketSelector',
  ],
  [
    'an order on the restaurant’s own website',
    { ...byLink, orderOnly: true },
    { brand: chain, provider: register, orderRedirect: {} },
    '*OrderRedirect',
  ],
  [
    'an order at a chain whose location is still to be chosen',
    { hasBrand: true, orderOnly: true },
    { brand: chain, provider: register, ticket: bill, orderRedirect: {} },
    '*SelectLocation OrderRedirect',
  ],
  [
    'an order where none is taken',
    { ...atLocation, orderOnly: true },
    { brand: chain, provider: register },
    '*UnsupportedProvider',
  ],
  [
    'an order at the partner',
    { ...atLocation, orderOnly: true },
    { group: { slug: 'ferncliff' }, provider: register, orderRedirect: {} },
    '*UnsupportedProvider',
  ],
])('%s', (_, how, chosen, expected) => {
  const opening = { hasBrand: false, hasLocation: false, isNewFlow: false, ...how };
  const checkout = { isTipEnabled: false, ...chosen };
  const pages = pagePlan(checkout, opening);
  const first = firstPage(checkout, opening);
  expect(pages.map((page) => (page === first ? `*${page}` : page)).join(' ')).toBe(expected);
});
