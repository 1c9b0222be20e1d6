import { act } from 'react';
import { expect, test } from 'vitest';
import { required } from '@/core/wire';
import { useCashPurchase } from '@/membership/prepaid/useCashPurchase';
import { setCashCache } from '@/store/cashSlice';
import { store } from '@/store/store';
import { backendInProcess } from '../inProcess';
import { screenWith, signInAs } from '../memberInProcess';

test.each([
  ['creditOptions', 'options'],
  ['giftOptions', 'giftOptions'],
] as const)('the chosen one of the %s follows a price that is read anew', async (saved, shown) => {
  await signInAs(backendInProcess(), 'ana');
  const page = screenWith(() => useCashPurchase({ onBought() {}, onLeft() {} }));
  const option = required(page().cash[shown].at(-1));
  act(() => page().cash.setOption(option));

  const dearer = { ...option, payAmount: option.payAmount + 25 };
  act(() => void store.dispatch(setCashCache({ [saved]: [dearer] })));
  expect(page().cash.option).toEqual(dearer);
});

test('an option that a link has brought shows the price that is charged', async () => {
  await signInAs(backendInProcess(), 'ana');
  const linked = required(store.getState().cash.creditOptions[1]);
  const linkedOptions = [linked];
  const page = screenWith(() => useCashPurchase({ linkedOptions, onBought() {}, onLeft() {} }));
  act(() => page().cash.setOption(linked));

  const dearer = { ...linked, payAmount: linked.payAmount + 20 };
  act(() => void store.dispatch(setCashCache({ creditOptions: [dearer] })));
  expect(page().cash.option).toEqual(dearer);
  expect(page().creditOptions).toEqual([dearer]);
});
