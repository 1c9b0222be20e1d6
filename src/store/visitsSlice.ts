import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { index, number, type RecordOf, record, type TypeOf, text } from '@/core/shapes';

const visitedBrand = record({ brand: text, visits: number });

/** A brand that the member has been to, as the server sends it. */
export type VisitedBrand = TypeOf<typeof visitedBrand>;

export const visitsFields = { brands: index(visitedBrand) };

export type VisitsState = RecordOf<typeof visitsFields>;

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
