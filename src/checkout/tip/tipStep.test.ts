import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { generateLegacyTicket, withAutoGratuity } from '@/payment/bill/legacyTicket';
import { billShares } from './split/billShares';
import { judgeTipStep, onlyServerOf, type TipChoices, tipQuestion } from './tipStep';

const required = { enabled: true, optional: false, calculate: false, taxed: false };

function typed(total: number, own: Partial<TipChoices> = {}): TipChoices {
  return {
    ticket: generateLegacyTicket(total),
    partialContribution: undefined,
    isChangingContribution: false,
    tipAmount: 5,
    autoGratuityConfig: undefined,
    isTipEnabled: true,
    isPOSEnabled: false,
    employees: undefined,
    employeePin: undefined,
    ...own,
  };
}

function withCharge(total: number, charge: number, own: Partial<TipChoices> = {}) {
  const ticket = generateLegacyTicket(total, { autograt: required });
  const [autoGratuity] = ticket.serviceCharges.map((one) => ({ ...one, amount: money(charge) }));
  return typed(total, {
    ticket: autoGratuity && withAutoGratuity(ticket, autoGratuity),
    autoGratuity,
    autoGratuityConfig: required,
    ...own,
  });
}

const fromRegister = { ...generateLegacyTicket(50), isPOSEnabled: true };

function staff(count: number) {
  const group = Array.from({ length: count }, (_, id) => ({
    label: 'Sam',
    value: { id, pin: `110${id}`, label: 'Sam' },
  }));
  return { location: [], group, count };
}

test.each<[string, TipChoices, boolean]>([
  ['no tip yet', typed(50, { tipAmount: undefined }), false],
  ['no tip where tips are off', typed(50, { tipAmount: undefined, isTipEnabled: false }), true],
  ['a tip of nothing', typed(50, { tipAmount: 0 }), true],
  ['a tip too small to charge', typed(50, { tipAmount: 0.5 }), false],
  ['the smallest tip', typed(50, { tipAmount: 0.51 }), true],
  ['a small tip beside a charge', withCharge(50, 0.41, { tipAmount: 0.1 }), true],
  ['a small charge and no tip', withCharge(50, 0.3, { tipAmount: 0 }), true],
  ['a charge above the bill', withCharge(50, 50.01), false],
  ['a part of nothing', typed(50, { partialContribution: 0 }), false],
  ['a part that is all of it', typed(50, { partialContribution: 50 }), true],
  ['a part above the bill', typed(50, { partialContribution: 50.01 }), false],
  ['amounts that are still being read', typed(50, { isChangingContribution: true }), false],
  ['no server chosen', typed(50, { employees: staff(2) }), false],
  ['a server chosen', typed(50, { employees: staff(2), employeePin: '1101' }), true],
  ['nothing for a server', typed(50, { employees: staff(2), tipAmount: 0 }), true],
  ['a charge for a server', withCharge(50, 9, { employees: staff(2), tipAmount: 0 }), false],
  [
    'a register that knows the server',
    typed(50, { employees: staff(2), ticket: fromRegister }),
    true,
  ],
])('the member may go on or not with %s', (_, choices, mayGoOn) => {
  expect(judgeTipStep(choices, 1).isComplete).toBe(mayGoOn);
});

test('the only server is chosen, and shown where one is enough', () => {
  const choices = typed(50, { employees: staff(1) });
  expect(onlyServerOf(choices)?.pin).toBe('1100');
  expect(onlyServerOf({ ...choices, ticket: fromRegister })).toBeUndefined();
  expect(onlyServerOf({ ...choices, employees: staff(2) })).toBeUndefined();
  expect([1, 2].map((least) => judgeTipStep(choices, least).asksForServer)).toEqual([true, false]);
});

test.each<[string, TipChoices, boolean]>([
  ['not entered', withCharge(50, 0), true],
  ['entered', withCharge(50, 9), false],
  ['optional', withCharge(50, 0, { autoGratuityConfig: { ...required, optional: true } }), false],
  ['the register’s', withCharge(50, 0, { isPOSEnabled: true }), false],
])('a service charge that is %s', (_, choices, isLacking) => {
  expect(judgeTipStep(choices, 1).lacksServiceCharge).toBe(isLacking);
});

test.each<[TipChoices, string | undefined]>([
  [typed(100, { tipAmount: 35.4 }), undefined],
  [typed(100, { tipAmount: 57 }), '$57.00 which is 57% of your total bill.'],
  [typed(99, { tipAmount: 99 }), undefined],
  [typed(10, { tipAmount: 10.04 }), undefined],
  [typed(10, { tipAmount: 10.1 }), '$10.10 which is 101% of your total bill.'],
  [
    typed(200, { tipAmount: 11, partialContribution: 10 }),
    '$11.00 which is 110% of your total bill.',
  ],
  [
    withCharge(100, 15, { tipAmount: 36 }),
    '$36.00 which is 36% of your total bill including any auto-gratuity.',
  ],
  [typed(0, { tipAmount: 1 }), undefined],
])('a large tip is asked about (%#)', (choices, told) => {
  expect(tipQuestion(choices)?.match(/a tip of (.*) If this/)?.[1]).toBe(told);
});

test.each([
  [40, [25, 33, 40, 40, 40], 3],
  [0, [0, 0, 0, 0, 0], 0],
])('with %d of 100 left, no share pays more', (left, payable, tooMuch) => {
  const shares = billShares({ billTotalAmount: money(100), billRemaining: money(left) });
  expect(shares.map((share) => share.payable)).toEqual(payable);
  expect(shares.filter(({ isTooMuch }) => isTooMuch)).toHaveLength(tooMuch);
});
