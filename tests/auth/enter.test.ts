import { expect, test } from 'vitest';
import { enter } from '@/auth/flow/signIn';
import { now } from '@/core/clock';
import { clearUserData } from '@/domain/member/clearUserData';
import { store } from '@/store/store';
import { backendInProcess, finish } from '../inProcess';

test('whoever is signed in goes on, though the restaurants are slow to come', async () => {
  const backend = backendInProcess();
  await clearUserData();
  await backend.fail({ path: '/api/v6/app/locations', delay: 90_000 });
  const start = now();
  await finish(enter('token-ana'));
  expect(store.getState().user.token).toBe('token-ana');
  expect(now() - start).toBeLessThan(20_000);
});
