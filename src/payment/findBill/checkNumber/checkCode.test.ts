import { expect, test } from 'vitest';
import type { TicketNumberRules } from '@/payment/bill/paymentProvider';
import { codeEntry, handedInCode, typedCode } from './checkCode';

const providerWith = (ticket: Partial<TicketNumberRules>) => ({
  prefixes: ['12', '34'],
  prefixToReplace: '12',
  ticket: { numeric: false, capitalize: false, ...ticket },
});

const prefilled = providerWith({
  label: 'Check Number',
  prefill: '12-',
  promptText: 'It begins with *12*.',
  placeholder: '12-0012',
  maxLength: 8,
});

test.each([
  ['no prefix was chosen', undefined, '12'],
  ['a chosen prefix takes the place of the first', '34', '34'],
  ['a prefix of another restaurant is not used', '56', '12'],
])('%s', (_, chosen, shown) => {
  expect(codeEntry(prefilled, chosen)).toMatchObject({
    title: 'Enter the remainder of your Check Number',
    prefixLabel: `${shown}-`,
    prompt: `It begins with *${shown}*.`,
    placeholder: '0012',
    maxLength: 5,
  });
});

test('a register without rules takes any code', () => {
  const entry = codeEntry({ prefixes: [] });
  expect(entry).toMatchObject({ title: 'Enter your Check Code', maxLength: undefined });
  expect(typedCode(entry, 'a 7').ticketCode).toBe('a 7');
});

test.each([
  ['a numeric code drops letters', { numeric: true, prefill: 'A-' }, '4x1 7', 'A-417', '417'],
  ['capitals include the prefix', { capitalize: true, prefill: 'a-' }, 'b7', 'A-B7', 'B7'],
])('%s', (_, rules, text, ticketCode, ticketCodeWithoutPrefill) => {
  const entry = codeEntry(providerWith(rules));
  expect(typedCode(entry, text)).toEqual({ ticketCode, ticketCodeWithoutPrefill });
});

test.each([
  ['without prefixes it shows whole', 'A-123', [], 'A-123', undefined],
  ['its prefix is taken off', 'B-123', ['A-', 'B-'], '123', 'B-'],
  ['blanks around a prefix don’t count', 'B123', ['B '], '123', 'B '],
  ['with no known prefix it isn’t shown', 'C-123', ['A-', 'B-'], '', undefined],
])('a code from a link: %s', (_, ticketCode, prefixes, shown, found) => {
  const { code, prefix } = handedInCode(ticketCode, prefixes);
  expect([code.ticketCodeWithoutPrefill, prefix]).toEqual([shown, found]);
});
