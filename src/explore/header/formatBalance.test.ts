import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { formatBalance } from './formatBalance';

test.each([
  [0.01, '$0.01'],
  [99.99, '$99.99'],
  [150.75, '$150'],
  [1000, '$1,000'],
  [1099.99, '$1K'],
  [1250, '$1.2K'],
  [2300, '$2.3K'],
  [10_000, '$10K'],
])('%d reads %s', (value, text) => expect(formatBalance(money(value))).toBe(text));
