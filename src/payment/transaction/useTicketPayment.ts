import { now } from '@/core/clock';
import { useUser } from '@/domain/member/useUser';
import {
  getAvailableOffers,
  getBrandGroup,
  getLocation,
  useGroupBalance,
} from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { offerIsValid } from '@/domain/wallet/offers';
import { useFeature } from '@/store/features';
import type { Ticket } from '@/store/records/ticket';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { type BillOffers, offersForBill, type RedemptionType } from './billOffers';
import type { CheckoutConfig } from './checkoutConfig';
import { type BillSplit, type SplitChoices, splitBill } from './splitBill';

export type TicketPayment = BillOffers &
  BillSplit & {
    expensingSupported: boolean;
    creditBackSupported: boolean;
    /** The same for the bill as it has become. */
    paymentOf(ticket: Ticket | undefined): BillSplit;
  };

/** How the signed-in member would pay this bill, as things stand. */
export function useTicketPayment(
  redemptionType: RedemptionType,
  config: SplitChoices & Pick<CheckoutConfig, 'groupSlug' | 'locationId'>,
  ticket: Ticket | undefined,
  creditBackRate?: number | null,
): TicketPayment {
  const { membership, newCheckoutFlow } = useFeature();
  const { currentPlan } = useCashRates();
  const user = useUser();
  const { payments } = useAppConfig();
  const group = getBrandGroup(config.groupSlug);
  const location = getLocation(config.locationId);
  const balance = useGroupBalance(group?.id, true);
  // The list was judged when the wallet was last read, which may have been yesterday.
  const available = getAvailableOffers(false, true, false, false).filter(
    (offer) => offerIsValid(offer).isValid,
  );

  function paymentOf(one: Ticket | undefined) {
    const offers = offersForBill(available, {
      redemptionType,
      ticket: one,
      group,
      locationId: config.locationId,
      timeZone: location?.location.timezone,
      isVerified: Boolean(user?.isVerified),
      isNewCheckoutFlow: newCheckoutFlow.active,
      time: now(),
    });
    const split = splitBill(one, config, {
      offers: offers.offers,
      balance,
      discountRate: payments.checkoutDiscountPercent,
      discountLabel: payments.checkoutDiscountLabel,
      creditBackRate: creditBackRate ?? 0,
      earnsCreditBack: membership.active,
    });
    return { ...offers, ...split };
  }
  const hasValidPlan = currentPlan?.isValid === true;
  return {
    ...paymentOf(ticket),
    paymentOf,
    expensingSupported: hasValidPlan,
    creditBackSupported: hasValidPlan,
  };
}
