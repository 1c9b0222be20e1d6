import { wait } from '@/core/async';
import { getUserAddresses } from '@/domain/member/currentUser';
import { selectLocation } from '@/domain/selectors';
import { useOnlineOrdering } from '@/ordering/order/useOnlineOrdering';
import { useSendOrder } from '@/ordering/pay/payment/useSendOrder';
import { store } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import type { Random } from '../../backend/random';
import { lineOf, OLIVE_AND_THYME } from '../orderInProcess';
import type { PlannedOrder } from './orderRoad';
import type { MoneyPage } from './road';
import type { RunningApp } from './runningApp';

const randomCard = (random: Random) => random.pick(store.getState().user.paymentMethods ?? []);

const randomTip = (random: Random) => random.pick([0, random.integer(100, 900) / 100]);

/** The payment page's order and its sending. After a restart the member fills the basket again. */
export async function openOrderPage(
  app: RunningApp,
  { isDelivery, basket }: PlannedOrder,
  random: Random,
): Promise<MoneyPage> {
  const addresses = await getUserAddresses();
  store.dispatch(updateUser({ addresses }));
  const groupSlug = selectLocation(store.getState(), OLIVE_AND_THYME)?.getGroup()?.slug;

  let isGone = false;
  const stay = () => {};
  const onPaid = () => {
    isGone = true;
  };
  const { latest, isClosed, close } = app.mount(() => {
    const order = useOnlineOrdering({ locationId: OLIVE_AND_THYME, groupSlug });
    const page = { order, goBack: stay, goToPage: stay };
    return {
      order,
      send: useSendOrder(page, {
        openCardList: stay,
        onUnserved: stay,
        onSoldOut: stay,
        onPaid,
      }),
    };
  });

  const { order } = latest();
  order.setIsDelivery(isDelivery);
  order.setDeliveryAddress(addresses[0]);
  order.setPaymentMethod(randomCard(random));
  order.setTipAmount(randomTip(random));
  order.setIgnoreBalance(random.chance(0.3));
  for (const [id, quantity] of basket) order.updateOrder(lineOf(id, { quantity }));
  while (!latest().order.ticket) await wait(100);

  return {
    shown() {
      const { balanceAmountUsed, totalCardCharges, paymentMethod } = latest().order;
      const card = totalCardCharges.intValue;
      return {
        balance: balanceAmountUsed.intValue,
        card,
        cardId: card ? paymentMethod?.id : undefined,
      };
    },
    press: () => latest().send(),
    changeMind(random) {
      if (random.chance(0.3)) order.setPaymentMethod(randomCard(random));
      if (random.chance(0.5)) order.setTipAmount(randomTip(random));
    },
    isGone: () => isGone || isClosed(),
    isClosed,
    isFree: () => latest().order.lock.state.get() === 'free',
    close,
  };
}
