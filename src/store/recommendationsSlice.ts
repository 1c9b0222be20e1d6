import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { list, number, type RecordOf } from '@/core/shapes';

export const recommendationsFields = { recommendedLocationIds: list(number) };

export type RecommendationsState = RecordOf<typeof recommendationsFields>;

const recommendationsSlice = createSlice({
  name: 'recommendations',
  initialState: { recommendedLocationIds: [] } as RecommendationsState,
  reducers: {
    setRecommendedLocationIds(recommendations, { payload }: PayloadAction<number[]>) {
      recommendations.recommendedLocationIds = payload;
    },
  },
});

export const { setRecommendedLocationIds } = recommendationsSlice.actions;
export const recommendationsReducer = recommendationsSlice.reducer;
