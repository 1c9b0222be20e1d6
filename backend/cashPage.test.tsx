import { act } from 'react';
import { expect, test } from 'vitest';
import { required } from '@/core/wire';
import { useCashPurchase } from '@/membership/prepaid/useCashPurchase';
import { setCashCache } from '@/store/cashSlice';
import { store } from '@/store/store';
import { backendInProcess } from './inProcess';
import { screenWith, signInAs } from './memberInProcess';

test('the chosen amount follows a price that is read anew', async () => {
  await signInAs(backendInProcess(), 'ana');
  const page = screenWith(() => useCashPurchase({ onBought() {}, onLeft() {} }));
  const option = required(page().creditOptions.at(-1));
  act(() => page().cash.setOption(option));

  const dearer = { ...option, payAmount: option.payAmount + 25 };
  act(() => void store.dispatch(setCashCache({ creditOptions: [dearer] })));
  expect(page().cash.option).toEqual(dearer);
});
