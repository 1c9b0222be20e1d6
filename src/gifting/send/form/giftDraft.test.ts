import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { noAmount, parseCurrencyInput } from '@/ui/fields/currencyInput';
import {
  emptyDraft,
  type Funding,
  type GiftDraft,
  isAccountGiftComplete,
  isCashGiftComplete,
  laterDay,
  standingDraft,
} from './giftDraft';

const of = (dollars: number) => ({ amount: parseCurrencyInput(dollars) });
const held = { balance: 40 };
const byEmail = { deliveryType: 'email', email: 'sam@example.com' } as const;

// The last columns: complete as a gift of cash, and as a group's.
test.each<[string, Partial<GiftDraft>, Funding, boolean, boolean]>([
  ['the whole balance', of(40), held, true, true],
  ['a cent more', of(40.01), held, false, false],
  ['no amount', { amount: noAmount }, held, false, false],
  ['nothing', of(0), held, false, false],
  ['51 cents', of(0.51), held, true, false],
  ['52 cents', of(0.52), held, true, true],
  ['a name of blanks', { recipient: '  ' }, held, false, false],
  ['an e-mail without a day', byEmail, held, true, false],
  ['an e-mail with its day', { ...byEmail, date: new Date() }, held, true, true],
  ['half an address', { ...byEmail, email: 'sam@', date: new Date() }, held, false, false],
  ['half an address that isn’t used', { email: 'sam@' }, held, true, true],
  ['an option and a card', { amount: noAmount }, { option: {}, card: {} }, true, true],
  ['no card', {}, { option: {} }, false, false],
  ['no option', {}, { card: {} }, false, false],
])('%s', (_, filled, funding, asCash, asAccount) => {
  const draft = { ...emptyDraft, recipient: 'Sam', ...of(10), ...filled };
  expect(isCashGiftComplete(draft, funding)).toBe(asCash);
  expect(isAccountGiftComplete(draft, funding)).toBe(asAccount);
});

test.each([
  ['tonight is today', '2026-01-05T23:59', false],
  ['just after midnight is later', '2026-01-06T00:01', true],
  ['a day that passed while the form was open is today', '2026-01-04T23:58', false],
])('%s', (_, picked, isLater) => {
  const date = DateTime.fromISO(picked).toJSDate();
  expect(laterDay(date, DateTime.fromISO('2026-01-05T00:02'))).toBe(isLater ? date : undefined);
});

test.each([
  ['yesterday', '2026-01-04T23:30', false],
  ['today', '2026-01-05T00:00', true],
])('a gift for %s keeps its day: %s', (_, day, isKept) => {
  const draft = { ...emptyDraft, date: new Date(day) };
  const { date } = standingDraft(draft, DateTime.fromISO('2026-01-05T09:00'));
  expect(date).toEqual(isKept ? draft.date : undefined);
});
