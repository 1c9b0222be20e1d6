import { expect, test } from 'vitest';
import { safeAddress } from './safeAddress';

const api = 'https://api.savora-staging2.example/api/v5';

test.each([
  [`${api}/current_user/queued_push_notifications`, undefined],
  [`${api}/history/transactions/123456`, undefined],
  [`${api}/current_user?include_devices=true`, `${api}/current_user`],
  [
    `${api}/current_user/confirm_email/dGhpcyBpcyBhIHNlY3JldA1`,
    `${api}/current_user/confirm_email/…`,
  ],
  [`${api}/sna/0b8f7c52-3d1e-4f60/check?t=5`, `${api}/sna/…/check`],
])('%s', (address, kept = address) => {
  expect(safeAddress(address)).toBe(kept);
});
