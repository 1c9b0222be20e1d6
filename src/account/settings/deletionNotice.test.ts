import { expect, test } from 'vitest';
import { deletionNotice } from './deletionNotice';

test.each([
  [[0, 0], /^Deleting your account cannot be undone\.$/],
  [[0, 12.5, 0], /undone\.\nAny .* form of a gift code that/],
  [[40, 0.01], /form of gift codes that/],
])('with the balances %j', (balances, notice) => {
  expect(deletionNotice(balances)).toMatch(notice);
});
