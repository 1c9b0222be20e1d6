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
  let isGone = false;
  const tell: PlanOutcomes['onJoined'] = (_, told) => {
    isGone = true;
    app.showToast();
    told();
  };
  const { latest, isClosed, close } = app.mount(
    () => usePlanPage(level, { onJoined: tell, onChanged: tell }),
    'ManageSubscription',
  );
  if (!latest().joinNeeded) return void close();

  const chooseCard = () => latest().cash.setPaymentMethod(random.pick(user.paymentMethods ?? []));
  chooseCard();
  return {
    shown() {
      const { tier, paymentMethod } = latest().cash;
      return { balance: 0, card: toCents(tier?.amountToCharge ?? 0), cardId: paymentMethod?.id };
    },
    press: () => latest().join(),
    changeMind: chooseCard,
    isGone: () => isGone || isClosed(),
    isClosed,
    isFree: () => !latest().cash.isLocked,
    close,
  };
}
