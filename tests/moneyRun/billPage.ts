import { usePayAttempt } from '@/checkout/review/usePayAttempt';
import { selectLocation } from '@/domain/selectors';
import { generateLegacyTicket } from '@/payment/bill/legacyTicket';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { searchTickets } from '@/payment/bill/ticketSearch';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import { useTransaction } from '@/payment/transaction/useTransaction';
import { store } from '@/store/store';
import type { Random } from '../../backend/random';
import type { PlannedBill } from './billRoad';
import type { MoneyPage } from './road';
import type { RunningApp } from './runningApp';

const CARDS = [1010, 1011];
const CREDIT_BACK = 502;

const randomTip = (random: Random) => random.pick([0, random.integer(100, 3000) / 100]);

async function findBill(bill: PlannedBill): Promise<CheckoutConfig> {
  const config = await prefetchLocationRedemptionConfig(bill.locationId);
  if ('typed' in bill) return { ticket: generateLegacyTicket(bill.typed, config?.providers[0]) };
  const { locationId, ticketId, part } = bill;
  const search = { location_id: locationId, ticket_number: String(ticketId), pay_amount: part };
  const { signal } = new AbortController();
  const [ticket] = await searchTickets(search, { isAsync: false, signal });
  return { ticket, partialContribution: part };
}

/** The review page's transaction and pay attempt. */
export async function openBillPage(
  app: RunningApp,
  bill: PlannedBill,
  random: Random,
): Promise<MoneyPage | undefined> {
  const { locationId } = bill;
  const config: CheckoutConfig = {
    ...(await findBill(bill)),
    locationId,
    groupSlug: selectLocation(store.getState(), locationId)?.getGroup()?.slug,
    paymentMethodId: random.pick(CARDS),
    additionalTipAmount: randomTip(random),
    ignoreBalance: random.chance(0.3),
    selectedOfferId: random.chance(0.3) ? CREDIT_BACK : null,
  };
  if (!config.ticket) return undefined;

  let isGone = false;
  const stay = () => {};
  const closeModal = () => {
    isGone = true;
  };
  const { latest, isClosed, close } = app.mount(() => {
    const transaction = useTransaction(config);
    const page = { transaction, isActive: true, closeModal, goBack: stay, goToPage: stay };
    return { ...transaction, ...usePayAttempt(page, { openCardList: stay, scrollToOffers: stay }) };
  }, 'Pay');

  return {
    shown() {
      const { balanceAmountUsed, totalCardCharges, paymentMethod } = latest();
      const card = totalCardCharges.intValue;
      return {
        balance: balanceAmountUsed.intValue,
        card,
        cardId: card ? paymentMethod?.id : undefined,
      };
    },
    press: () => latest().attemptPayment(latest().paymentMethod),
    changeMind(random) {
      const { paymentMethod, setPaymentMethod, setTipAmount } = latest();
      if (!paymentMethod || random.chance(0.3)) setPaymentMethod({ id: random.pick(CARDS) });
      if (random.chance(0.5)) setTipAmount(randomTip(random));
    },
    isGone: () => isGone || isClosed(),
    isClosed,
    isFree: () => latest().lock.state.get() === 'free',
    deniesCharge: () => latest().closed,
    close,
  };
}
