import { SavoraAPI } from '@/core/api/SavoraAPI';
import { setRecommendedLocationIds } from '@/store/recommendationsSlice';
import { store } from '@/store/store';

export async function fetchRecommendedLocationIds(): Promise<number[]> {
  const { data } = await SavoraAPI().get<{ project_locations: number[] }>(
    '/api/v5/current_user/recommendations',
  );
  return data.project_locations;
}

/** Without an answer the locations recommended before stay. */
export async function updateRecommendations(): Promise<number[]> {
  try {
    const ids = await fetchRecommendedLocationIds();
    store.dispatch(setRecommendedLocationIds(ids));
    return ids;
  } catch {
    return [];
  }
}
