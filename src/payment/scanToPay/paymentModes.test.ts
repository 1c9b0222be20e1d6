import { expect, test } from 'vitest';
import { paymentModes } from './paymentModes';

const offer = (type: string, ...eligibleLocations: number[]) => ({ type, eligibleLocations });

test.each([
  ['nothing but the card', {}, 'overspend'],
  ['balance and credit back', { balance: 0.01, creditBack: 2 }, 'balance cashback overspend'],
  ['an offer that counts everywhere', { offers: [offer('promo')] }, 'offer overspend'],
  ['an offer for here', { offers: [offer('promo', 8, 7)] }, 'offer overspend'],
  ['an offer for elsewhere', { offers: [offer('promo', 8)] }, 'overspend'],
  ['an earned bonus alone', { offers: [offer('earned_bonus'), offer('promo', 8)] }, 'overspend'],
  ['two of them', { offers: [offer('earned_bonus'), offer('earned_bonus')] }, 'offer overspend'],
])('%s', (_, funds, expected) => {
  const none = { balance: 0, creditBack: 0, offers: [], locationId: 7, maxCreditBackLabel: '5%' };
  const modes = paymentModes({ ...none, ...funds }).map(({ mode }) => mode);
  expect(modes.join(' ')).toBe(expected);
});
