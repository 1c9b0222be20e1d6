import { createSlice, freeze, type PayloadAction } from '@reduxjs/toolkit';
import { list, number, type RecordOf } from '@/core/shapes';
import { transaction } from './records/transaction';

export const historyFields = { transactions: list(transaction), lastUpdatedAt: number };

export type HistoryState = RecordOf<typeof historyFields>;

const initialState: HistoryState = { transactions: [], lastUpdatedAt: 0 };

export const historySlice = createSlice({
  name: 'history',
  initialState,
  reducers: {
    // Frozen on the outside, it isn't walked through record by record.
    setHistory: (_, { payload }: PayloadAction<HistoryState>) => freeze(payload),
    resetHistory: () => initialState,
  },
});

export const { setHistory, resetHistory } = historySlice.actions;
export const historyCacheReducer = historySlice.reducer;
