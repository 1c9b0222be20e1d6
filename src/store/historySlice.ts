import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Transaction } from './records/transaction';

export type HistoryState = { transactions: Transaction[]; lastUpdatedAt: number };

const initialState: HistoryState = { transactions: [], lastUpdatedAt: 0 };

export const historySlice = createSlice({
  name: 'history',
  initialState,
  reducers: {
    setHistory: (_, { payload }: PayloadAction<HistoryState>) => payload,
    resetHistory: () => initialState,
  },
});

export const { setHistory, resetHistory } = historySlice.actions;
export const historyCacheReducer = historySlice.reducer;
