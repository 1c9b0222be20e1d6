import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FeatureFlag } from './records/features';

export type FeaturesState = { flags: FeatureFlag[] };

export const featuresSlice = createSlice({
  name: 'features',
  initialState: { flags: [] } as FeaturesState,
  reducers: {
    setFeaturesCache(features, { payload }: PayloadAction<FeatureFlag[]>) {
      features.flags = payload;
    },
  },
});

export const { setFeaturesCache } = featuresSlice.actions;
export const featuresReducer = featuresSlice.reducer;
