import { SavoraAPI } from '@/core/api/SavoraAPI';
import { answersInOrder } from '@/core/async';
import { sessionGuard } from '@/core/session';
import { numberOf, requiredListOf } from '@/core/wire';
import { setRecommendedLocationIds } from '@/store/recommendationsSlice';
import { store } from '@/store/store';

/** GET /api/v5/current_user/recommendations */
export type RecommendationsReply = { project_locations: number[] };

export async function fetchRecommendedLocationIds(): Promise<number[]> {
  const { data } = await SavoraAPI().get<RecommendationsReply>(
    '/api/v5/current_user/recommendations',
  );
  return requiredListOf(data.project_locations, numberOf);
}

const recommendationAnswers = answersInOrder();

/** Without an answer the locations recommended before stay. */
export async function updateRecommendations(): Promise<number[]> {
  const isCurrent = sessionGuard();
  const isNewest = recommendationAnswers.ask();
  try {
    const ids = await fetchRecommendedLocationIds();
    if (!isCurrent()) return [];
    if (isNewest()) store.dispatch(setRecommendedLocationIds(ids));
    return ids;
  } catch {
    return [];
  }
}

const recommendations = { updateRecommendations };

export const useRecommendations = () => recommendations;
