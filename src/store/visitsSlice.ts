import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A brand that the member has been to, as the server sends it. */
export type VisitedBrand = { brand: string; visits: number };

export type VisitsState = { brands: Record<string, VisitedBrand> };

const initialState: VisitsState = { brands: {} };

export const visitsSlice = createSlice({
  name: 'visits',
  initialState,
  reducers: {
    setBrandVisits(visits, { payload }: PayloadAction<VisitsState['brands']>) {
      visits.brands = payload;
    },
    resetVisits: () => initialState,
  },
});

export const { setBrandVisits, resetVisits } = visitsSlice.actions;
export const visitsReducer = visitsSlice.reducer;
