import { vi } from 'vitest';
import { toCents } from '@/core/money';
import { useCashPurchase } from '@/membership/prepaid/useCashPurchase';
import { store } from '@/store/store';
import type { Random } from '../../backend/random';
import type { MoneyPage } from './road';
import type { RunningApp } from './runningApp';

/** The purchase screen's choices and its button. */
export function openCashPage(app: RunningApp, optionId: number, random: Random): MoneyPage {
  const { cash, user } = store.getState();
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16));
  let isGone = false;
  const { latest, isClosed, close } = app.mount(() =>
    useCashPurchase({
      onBought: () => {
        isGone = true;
      },
      onLeft: app.showToast,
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
    isGone: () => isGone || isClosed(),
    isClosed,
    isFree: () => !latest().cash.isLocked,
    close,
  };
}
