import { act, createElement } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import { required } from '@/core/wire';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { findAttempts } from '@/funds/runner/attempts';
import { useCashPurchase } from '@/membership/prepaid/useCashPurchase';
import { setCashCache } from '@/store/cashSlice';
import { store } from '@/store/store';
import { ModalContext } from '@/ui/modals/useModal';
import { backendInProcess, finish, pass } from '../inProcess';
import { inApp, screenWith, signInAs } from '../memberInProcess';
import { modalsInProcess } from '../modalsInProcess';
import { doing } from '../orderInProcess';

afterEach(() => {
  permanentMMKVInstance.clearAll();
  memberWipe.run();
});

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

test.each([
  ['isn’t told by a short message', false],
  ['and pays a bill by then, is told after that', true],
])('whoever has read that a purchase is still being checked %s', async (_, isPaying) => {
  const backend = backendInProcess();
  await signInAs(backend, 'ana');
  await finish(fetchAllCreditCards());
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16));
  const [onBought, onLeft] = [vi.fn(), vi.fn()];
  const modals = modalsInProcess().manager;
  const { latest: page } = renderHook(
    () => useCashPurchase({ onBought, onLeft }),
    undefined,
    (probe) => inApp(createElement(ModalContext, { value: modals }, probe)),
  );
  act(() => {
    page().cash.setOption(page().creditOptions[0]);
    page().cash.setPaymentMethod(store.getState().user.paymentMethods?.[0]);
  });
  await backend.fail({ path: '/api/v5/savora_cash/purchase_offers', booked: true, status: 502 });
  await backend.fail({ path: '/api/v5/current_user/history', status: 502 });
  await doing(page().purchase, 3000);
  if (isPaying) modals.forceOpenModal('Pay');
  await backend.mend();
  await act(() => pass(10_000));
  const news = ['Alert', { title: 'Your last purchase went through' }];
  expect(modals.getOpenModals().map(({ type, props }) => [type, props])).toMatchObject([
    isPaying ? ['Pay', {}] : news,
  ]);
  expect(findAttempts()).toHaveLength(isPaying ? 1 : 0);
  expect(onBought).toHaveBeenCalled();
  expect(onLeft).not.toHaveBeenCalled();
});
