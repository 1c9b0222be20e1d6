import { useMemo } from 'react';
import { now } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import { sum } from '@/core/money';
import { queryClient } from '@/core/queryCache';
import { useUser } from '@/domain/member/useUser';
import { getBrand, getBrandGroup, getLocation } from '@/domain/storeHooks';
import { useCashRates, useCurrentPercentBack } from '@/domain/wallet/creditBack';
import { useLastingLock } from '@/funds/runner/useMoneyLock';
import { useLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { ensureFundsAsShown, ensureTicketAsShown } from '@/payment/transaction/asShown';
import type { RedemptionType } from '@/payment/transaction/billOffers';
import { gratuitiesOf } from '@/payment/transaction/gratuities';
import type { Payable } from '@/payment/transaction/payable';
import { useTicketPayment } from '@/payment/transaction/useTicketPayment';
import { isAddressInDeliveryProximity } from '../address/deliveryProximity';
import type { BasketLine } from '../model/basketLine';
import { orderMenuQuery } from '../model/orderMenuQuery';
import { type AccountTerms, toTransactionPayload } from './orderPayload';
import { etaLabel } from './orderSelectors';
import type { OrderPlace } from './orderState';
import { placeOrder } from './placeOrder';
import { useDraftTicket } from './useDraftTicket';
import { useOrderMenus } from './useOrderMenus';
import { useOrderState } from './useOrderState';

/** One order as its pages get it: the choices, what follows from them, and how to change them. */
export type CurrentOrder = ReturnType<typeof useOnlineOrdering>;

/** The same for a line that was saved again without a change. */
const contentsOf = (items: BasketLine[]) =>
  JSON.stringify(items.map(({ hash: _, ...line }) => line));

/** Holds an order for as long as its screen shows. Nothing of it is saved. */
export function useOnlineOrdering(place: OrderPlace = {}) {
  const { order, latest, dispatch, operations } = useOrderState(place);
  const { state, items } = order;
  const { ticket, error, loading } = order.draft;
  const lock = useLastingLock(useMemo(() => contentsOf(items), [items]));

  const group = getBrandGroup(state.groupSlug);
  const brand = getBrand(state.brandSlug);
  const location = getLocation(state.locationId);
  const { data: config } = useLocationRedemptionConfig(state.locationId);
  const menus = useOrderMenus(order, location, operations.setCurrentMenu);

  const addresses = useUser()?.addresses ?? [];
  const deliveryAddress = addresses.find(({ id }) => id === state.deliveryAddressId);
  const isInRange = isAddressInDeliveryProximity(deliveryAddress, location);
  const delivery = {
    isInRange,
    dropOffETA: ticket?.delivery?.dropOffETA,
    timeEstimation: menus.timeEstimation,
  };

  const redemptionType: RedemptionType = state.isDelivery ? 'delivery' : 'takeout';
  const { variableRateSupported } = useCashRates();
  const rate = useCurrentPercentBack(ticket?.currentPercentBack ?? config?.currentPercentBack);
  const payment = useTicketPayment(redemptionType, state, ticket, rate);
  const charges = gratuitiesOf(ticket?.serviceCharges, state.additionalTipAmount);

  const terms = useLatest<AccountTerms>({
    addresses,
    offerClaimId: payment.appliedOffer?.claimId,
    presentedRate: variableRateSupported ? (rate ?? null) : null,
  });
  const requests = useMemo(() => {
    const getTransactionPayload = () => toTransactionPayload(latest.current, terms.current, now());
    return {
      getTransactionPayload,
      async loadMenu() {
        const query = orderMenuQuery(latest.current.state.locationId);
        await queryClient.fetchQuery({ ...query, staleTime: 0 });
      },
      prefetchMenu: (locationId: number) => queryClient.prefetchQuery(orderMenuQuery(locationId)),
    };
  }, [latest, terms]);
  const createDraftTicket = useDraftTicket({
    revision: order.revision,
    hasAddress: deliveryAddress !== undefined,
    latest,
    dispatch,
    getTransactionPayload: requests.getTransactionPayload,
  });

  const payable = {
    ...state,
    ...payment,
    ...charges,
    ...operations,
    lock,
    redemptionType,
    ticket,
    group,
    passSupported: group?.passSupported ?? false,
    tipAmount: state.additionalTipAmount,
    tipShare: state.tipShare,
    paymentMethod: order.paymentMethod,
    serviceChargeLabel: config?.serviceChargeLabel,
  };

  return {
    ...(payable satisfies Payable),
    ...menus,
    ...requests,
    createDraftTicket,
    /**
     * Pays from the funds that this drawing shows. Nothing comes back when there is nothing to tell the
     * member. It fails with a `SavoraError`.
     */
    checkout(page?: AbortSignal) {
      const { draft } = latest.current;
      const funds = { ...payment, groupId: group?.id, ignoreBalance: state.ignoreBalance };
      const ensureAsShown = () =>
        Promise.all([
          ensureFundsAsShown(funds),
          ensureTicketAsShown(ticket, createDraftTicket, payment.paymentOf),
        ]);
      return placeOrder(requests.getTransactionPayload(), draft.ticket, ensureAsShown, page);
    },
    /** Of the last calculation of the draft ticket. */
    error,
    /** True until the first calculation has ended, and while one runs. */
    loading,
    issueEncountered: false,
    brand,
    location,
    provider: config?.providers.find(({ supportsOnlineOrdering }) => supportsOnlineOrdering),
    isTipEnabled: config?.checkout?.tippingEnabled ?? false,
    legacyRedirectModal: config?.order?.redirectModal,
    items,
    customer: order.customer,
    billTotal: ticket ? payment.totalWithoutOffers : sum(items.map(({ price }) => price)),
    deliveryAddress,
    deliveryInProximity: isInRange,
    deliveryEtaLabel: deliveryAddress && etaLabel(delivery, now()),
    deliveryCharge: charges.gratuities.find(({ type }) => type === 'delivery_fee')?.amount,
  };
}
