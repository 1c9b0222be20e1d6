import { expect, test, vi } from 'vitest';
import { clearUserData } from '@/domain/member/clearUserData';
import { store } from '@/store/store';
import { updateRecommendations } from './recommendations';

const stored = () => store.getState().recommendations.recommendedLocationIds;

test('recommendations go with their member, also those that are on their way', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ project_locations: [12, 7] }));
  await updateRecommendations();
  expect(stored()).toEqual([12, 7]);

  const late = updateRecommendations();
  await clearUserData();
  expect(await late).toEqual([]);
  expect(stored()).toEqual([]);
});
