import { createSlice, freeze, type PayloadAction } from '@reduxjs/toolkit';
import type { Transaction } from './records/transaction';

export type HistoryState = { transactions: Transaction[]; lastUpdatedAt: number };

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
