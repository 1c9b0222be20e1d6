import { vi } from 'vitest';
import { toCents } from '@/core/money';
import { findAttempt } from '@/funds/runner/attempts';
import { useCashPurchase } from '@/membership/prepaid/useCashPurchase';
import { store } from '@/store/store';
import type { Random } from '../../backend/random';
import type { MoneyPage } from './road';
import type { RunningApp } from './runningApp';

type Wish = { optionId: number; balanceBefore: number };

/** The purchase screen's choices and its button. */
export async function openCashPage(
  app: RunningApp,
  { optionId, balanceBefore }: Wish,
  random: Random,
): Promise<MoneyPage | undefined> {
  const { cash, user } = store.getState();
  // The app was closed between the server's yes and the toast: only the balance tells of it.
  const hasArrived = toCents(cash.balance) > balanceBefore;
  if (hasArrived && !findAttempt(`top-up/cash/${optionId}`)) return undefined;

  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16));
  let [isGone, toasts] = [false, 0];
  const { latest, unmount } = app.mount(() =>
    useCashPurchase({
      onBought: () => {
        isGone = true;
      },
      onLeft: () => {
        toasts += 1;
      },
    }),
  );
  const chooseCard = () => latest().cash.setPaymentMethod(random.pick(user.paymentMethods ?? []));
  latest().cash.setOption(cash.creditOptions.find(({ id }) => id === optionId));
  chooseCard();

  return {
    shown() {
      const { option, paymentMethod } = latest().cash;
      const [balance, card] = [
        -toCents(option?.creditAmount ?? 0),
        toCents(option?.payAmount ?? 0),
      ];
      return { balance, card, cardId: paymentMethod?.id };
    },
    press: () => latest().purchase(),
    changeMind: chooseCard,
    isGone: () => isGone,
    plainSuccesses: () => toasts,
    deniesCharge: () => false,
    close: unmount,
  };
}
