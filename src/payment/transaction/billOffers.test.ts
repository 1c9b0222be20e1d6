import { expect, test } from 'vitest';
import type { MemberOffer } from '@/domain/entities';
import { generateLegacyTicket } from '../bill/legacyTicket';
import { type OfferContext, offersForBill } from './billOffers';

const ticket = generateLegacyTicket(50);
const monday = (time: string) => `2026-03-02T${time}:00-05:00`;
const at = (time: string) => ({ time: Date.parse(monday(time)) });
const openedAt = (time: string) => ({ ticket: { ...ticket, dateOpened: monday(time) } });
const withDish = {
  ticket: { ...ticket, itemOffers: [{ offerId: 1, offerClaimId: 2, amount: 7 }] },
};

const context: OfferContext = {
  ...at('12:00'),
  redemptionType: 'dine-in',
  ticket,
  group: { passSupported: true },
  locationId: 5,
  timeZone: 'America/New_York',
  isVerified: false,
  isNewCheckoutFlow: true,
};

const usual = { id: 1, name: 'Bonus', amount: 10, validForDineIn: true, validForTakeout: true };
const offer = (own: Partial<MemberOffer>) =>
  ({ ...usual, eligibleLocations: [5], ...own }) as MemberOffer;
const everywhere = { eligibleLocations: [], isPassOffer: true };
const fiveToSeven = {
  redeemableHours: [{ day: 'MONDAY', timeRanges: [{ start: '17:00', end: '19:00' }] }],
};

test.each<[string, Partial<MemberOffer>, Partial<OfferContext>, string]>([
  ['for this location', {}, {}, 'valid'],
  ['for another', {}, { locationId: 6 }, 'left out'],
  ['for the whole network', everywhere, {}, 'valid'],
  ['the same, outside of it', everywhere, { group: { passSupported: false } }, 'left out'],
  ['without a bill', {}, { ticket: undefined }, 'left out'],
  ['above the bill', { minimumSpend: 50.01 }, {}, 'listed'],
  ['not for delivery', {}, { redemptionType: 'delivery' }, 'listed'],
  ['for confirmed members', { requiresEmailVerification: true }, {}, 'listed'],
  ['the same, confirmed', { requiresEmailVerification: true }, { isVerified: true }, 'valid'],
  ['for a dish that is missing', { type: 'item_offer' }, {}, 'listed'],
  ['for a dish on the bill', { type: 'item_offer' }, withDish, 'valid'],
  ['an hour early', fiveToSeven, at('16:00'), 'valid'],
  ['a minute earlier', fiveToSeven, at('15:59'), 'listed'],
  ['nearly an hour late', fiveToSeven, at('19:59'), 'valid'],
  ['late, to take out', fiveToSeven, { ...at('19:00'), redemptionType: 'takeout' }, 'listed'],
  ['opened in time', fiveToSeven, { ...at('23:00'), ...openedAt('18:59') }, 'valid'],
  ['opened early, paid in time', fiveToSeven, { ...at('17:00'), ...openedAt('16:00') }, 'valid'],
  ['opened too late', fiveToSeven, { ...at('19:30'), ...openedAt('19:00') }, 'listed'],
  ['without a zone, by Central time', fiveToSeven, { ...at('20:30'), timeZone: '' }, 'valid'],
])('an offer %s', (_, own, situation, expected) => {
  const { offers, validOffers } = offersForBill([offer(own)], { ...context, ...situation });
  expect(['left out', 'listed', 'valid'][offers.length + validOffers.length]).toBe(expected);
});

test('valid offers come first, as the bill and the flow have them', () => {
  const available = [
    offer({ id: 3, ...fiveToSeven }),
    offer({ id: 1, type: 'item_offer' }),
    offer({ id: 2, type: 'earned_bonus' }),
    offer({ id: 4, eligibleLocations: [] }),
  ];
  const found = offersForBill(available, { ...context, ...withDish, isNewCheckoutFlow: false });
  expect(found).toMatchObject({
    offers: [{ id: 1, amount: 7 }, { id: 2, name: 'Redeem my Bonus' }, { id: 3 }],
    validLimitedDayOfferIds: [1, 2, 4],
  });
  expect(offersForBill(available, context).validOffers).toMatchObject([{ name: 'Bonus' }]);
});
