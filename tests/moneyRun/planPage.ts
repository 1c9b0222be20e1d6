import { toCents } from '@/core/money';
import { type PlanOutcomes, usePlanPage } from '@/membership/plan/manage/usePlanPage';
import { store } from '@/store/store';
import type { Random } from '../../backend/random';
import type { MoneyPage } from './road';
import type { RunningApp } from './runningApp';

/** The membership modal's choices and its join button. */
export async function openPlanPage(
  app: RunningApp,
  levelId: number,
  random: Random,
): Promise<MoneyPage | undefined> {
  const { cash, user } = store.getState();
  const level = cash.subscriptionLevels.find(({ id }) => id === levelId);
  let [isGone, toasts] = [false, 0];
  const tell: PlanOutcomes['onJoined'] = (_, told) => {
    [isGone, toasts] = [true, toasts + 1];
    told();
  };
  const { latest, unmount } = app.mount(() =>
    usePlanPage(level, { onJoined: tell, onChanged: tell }),
  );
  if (!latest().joinNeeded) return void unmount();

  const chooseCard = () => latest().cash.setPaymentMethod(random.pick(user.paymentMethods ?? []));
  chooseCard();
  return {
    shown() {
      const { tier, paymentMethod } = latest().cash;
      return { balance: 0, card: toCents(tier?.amountToCharge ?? 0), cardId: paymentMethod?.id };
    },
    press: () => latest().join(),
    changeMind: chooseCard,
    isGone: () => isGone,
    takeToasts() {
      const taken = toasts;
      toasts = 0;
      return taken;
    },
    deniesCharge: () => false,
    close: unmount,
  };
}
