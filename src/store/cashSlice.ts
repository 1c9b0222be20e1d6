import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ActiveSubscriptionLevel, CashCache } from './records/cash';

export type CashState = CashCache & {
  /** The prepaid balance in dollars. */
  balance: number;
  /** The member's plan; absent when they have none. */
  activeSubscriptionLevel?: ActiveSubscriptionLevel;
};

const initialState: CashState = { balance: 0, creditOptions: [], subscriptionLevels: [] };

export const cashSlice = createSlice({
  name: 'cash',
  initialState,
  reducers: {
    setCashCache: (cash, { payload }: PayloadAction<Partial<CashState>>) => ({
      ...cash,
      ...payload,
    }),
    setCashBalance(cash, { payload }: PayloadAction<number | string>) {
      cash.balance = Number(payload);
    },
    resetCashCache: () => initialState,
  },
});

export const { setCashCache, setCashBalance, resetCashCache } = cashSlice.actions;
export const cashReducer = cashSlice.reducer;
