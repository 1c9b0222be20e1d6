import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { usePayAttempt } from '@/checkout/review/usePayAttempt';
import { renderHook } from '@/core/hooks/renderHook';
import { required } from '@/core/wire';
import { backendInProcess, SMALL_CITY } from '../inProcess';
import { inApp, wait } from '../memberInProcess';
import { BILL, findBill, LUCIA, openCheckout, signInToPay } from './checkoutInProcess';

const WITH_KEY = '/api/v6/app/redemptions';

/** The bill is still being paid when the member goes back to the tip page. There they read that it was refused. */
async function payAndGoBack(error_type: string) {
  const backend = backendInProcess(SMALL_CITY);
  await signInToPay(backend, { flags: { enable_async_payments: true } });
  const choices = { selectedOfferId: 502, ignoreBalance: true, additionalTipAmount: 5 };
  const ticket = await findBill(LUCIA, BILL);
  const { latest } = await openCheckout(LUCIA, { ticket, ...choices });

  const ways = { goBack: vi.fn(), goToPage: vi.fn(), closeModal: vi.fn() };
  const options = { openCardList: vi.fn(), scrollToOffers: vi.fn() };
  const review = renderHook(
    () => usePayAttempt({ transaction: latest(), isActive: true, ...ways }, options),
    undefined,
    inApp,
  );
  const running = { status: 'processing', operation_id: 7 };
  await backend.fail({ path: `${WITH_KEY}*`, status: 200, body: running });
  const card = required(latest().paymentMethod);
  act(() => void review.latest().attemptPayment(card));
  await wait(65_000);
  review.unmount();
  act(() => latest().setTipAmount(10));

  await backend.mend();
  const errors = [{ message: 'It was refused.', error_type }];
  const refusal = { ...running, status: 'failure', errors };
  await backend.fail({ path: `${WITH_KEY}/*`, status: 422, body: refusal });
  await wait(20_000);
  const sent = async () => (await backend.requests(WITH_KEY)).length;
  return { ...ways, ...options, card, sent };
}

test('a card that is repaired on the tip page pays nothing by itself: the tip may be another', async () => {
  const { goToPage, card, sent } = await payAndGoBack('cc_incorrect_zip');
  const [page, { onUpdate }] = required(goToPage.mock.lastCall);
  expect(page).toBe('UpdateCard');
  act(() => onUpdate(card));
  await wait(5000);
  expect(await sent()).toBe(1);
});

test('an offer that turns out refused leaves the member on the tip page', async () => {
  const { scrollToOffers, goBack } = await payAndGoBack('ico_expired');
  expect(scrollToOffers).toHaveBeenCalled();
  expect(goBack).not.toHaveBeenCalled();
});
