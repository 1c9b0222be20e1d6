import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type RecommendationsState = { recommendedLocationIds: number[] };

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
