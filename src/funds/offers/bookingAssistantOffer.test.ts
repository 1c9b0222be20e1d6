import { expect, test } from 'vitest';
import type { Brand, MemberOffer } from '@/domain/entities';
import { pickBookingOffer, wasSeenRecently } from './bookingAssistantOffer';

const brand = (takesReservations: boolean, group: object | undefined = {}) =>
  ({ reservationLocations: takesReservations ? [{}] : [], getGroup: () => group }) as Brand;

const brands: Record<string, Brand> = {
  lucia: brand(true),
  counter: brand(false),
  orphan: { ...brand(true), getGroup: () => undefined },
};

const offer = (name: string, more: Partial<MemberOffer> = {}) =>
  ({
    name,
    type: 'group_offer',
    brandSlugs: ['lucia'],
    validForDineIn: true,
    ...more,
  }) as MemberOffer;

const until = (date: string) => ({ expiresAt: new Date(date) });

test.each<[string, MemberOffer[], string | undefined]>([
  [
    'the one that expires first',
    [offer('open-ended'), offer('May', until('2026-05-01')), offer('April', until('2026-04-20'))],
    'April',
  ],
  ['the first of equals', [offer('one'), offer('two')], 'one'],
  ['none for some days only', [offer('x', { redeemableDetails: 'Redeemable Monday' })], undefined],
  ['none for some hours only', [offer('x', { shoulderHours: true })], undefined],
  ['none for a first visit', [offer('x', { type: 'first_visit_offer' })], undefined],
  ['none for takeout', [offer('x', { validForDineIn: false })], undefined],
  ['none for every restaurant', [offer('x', { brandSlugs: [] })], undefined],
  [
    'none where no table can be booked',
    [offer('x', { brandSlugs: ['counter', 'lucia'] })],
    undefined,
  ],
  ['none for an unknown restaurant', [offer('x', { brandSlugs: ['gone', 'lucia'] })], undefined],
  ['none for a restaurant without its group', [offer('x', { brandSlugs: ['orphan'] })], undefined],
])('members are invited with %s', (_, offers, name) => {
  expect(pickBookingOffer(offers, (slug) => brands[slug])?.name).toBe(name);
});

test.each([
  ['never', undefined, false],
  ['six days ago', '2026-03-04T12:00', true],
  ['eight days ago', '2026-03-02T12:00', false],
  ['seven days ago, one of them an hour short', '2026-03-03T11:30', false],
])('an invitation seen %s', (_, lastSeen, isRecent) => {
  // The clocks went forward on 8 March.
  const time = new Date('2026-03-10T12:00').getTime();
  expect(wasSeenRecently(lastSeen ? new Date(lastSeen).getTime() : undefined, time)).toBe(isRecent);
});
