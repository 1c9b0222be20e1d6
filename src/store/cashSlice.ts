import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { number, optional, type RecordOf } from '@/core/shapes';
import { activeSubscriptionLevel, cashCacheFields } from './records/cash';

export const cashFields = {
  ...cashCacheFields,
  /** The prepaid balance in dollars. */
  balance: number,
  /** The member's plan; absent when they have none. */
  activeSubscriptionLevel: optional(activeSubscriptionLevel),
};

export type CashState = RecordOf<typeof cashFields>;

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
