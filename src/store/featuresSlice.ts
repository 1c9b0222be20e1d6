import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { list, type RecordOf } from '@/core/shapes';
import { type FeatureFlag, featureFlag } from './records/features';

export const featuresFields = { flags: list(featureFlag) };

export type FeaturesState = RecordOf<typeof featuresFields>;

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
