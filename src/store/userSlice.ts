import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PaymentMethod, User, UserStats } from './records/user';

/** Empty while nobody is signed in: a record without a token counts as signed out. */
export type UserState = Partial<User>;

const initialState: UserState = {};

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setUser: (_, { payload }: PayloadAction<User>) => payload as UserState,
    updateUser: (user, { payload }: PayloadAction<Partial<User>>) => ({ ...user, ...payload }),
    addPaymentMethod(user, { payload }: PayloadAction<PaymentMethod>) {
      user.paymentMethods?.push(payload);
    },
    /** The server's list of saved cards. The phone's own wallet stays in front of them. */
    updatePaymentMethods(user, { payload: cards }: PayloadAction<PaymentMethod[]>) {
      const current = user.paymentMethods ?? [];
      const methods = [...current.filter(({ type }) => type === 'Native'), ...cards];
      const formerDefault = current.find(({ isDefault }) => isDefault)?.id;
      const isKept = cards.some(({ id }) => id === formerDefault);
      const defaultId = isKept ? formerDefault : methods[0]?.id;
      user.paymentMethods = methods.map((method) => ({
        ...method,
        isDefault: method.id === defaultId,
      }));
      user.wereCardsRead = true;
    },
    updateDefaultPaymentMethod(user, { payload: id }: PayloadAction<number>) {
      for (const method of user.paymentMethods ?? []) method.isDefault = method.id === id;
    },
    updateStats(user, { payload }: PayloadAction<UserStats>) {
      user.stats = payload;
    },
    resetUser: () => initialState,
  },
});

export const {
  setUser,
  updateUser,
  addPaymentMethod,
  updatePaymentMethods,
  updateDefaultPaymentMethod,
  updateStats,
  resetUser,
} = userSlice.actions;
export const userReducer = userSlice.reducer;
