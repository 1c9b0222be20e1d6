import { useCallback, useMemo } from 'react';
import { useBalanceByDefault } from '@/checkout/review/useBalanceByDefault';
import { useLatest } from '@/core/hooks/useLatest';
import { useRefState } from '@/core/hooks/useRefState';
import { useUser } from '@/domain/member/useUser';
import { useFeature } from '@/store/features';
import type { PaymentMethod } from '@/store/records/user';
import type { BasketLine } from '../model/basketLine';
import {
  type Customer,
  type OrderEvent,
  type OrderPlace,
  type OrderState,
  orderReducer,
  type StartValues,
  startOrder,
} from './orderState';

/** The order, and an operation for each change. These keep their identity, and `latest` follows at once. */
export function useOrderState(place: OrderPlace) {
  const start = useLatest(useStartValues());
  const [order, setOrder, latest] = useRefState(
    startOrder({ ...place, ...start.current }, useUser()),
  );
  const dispatch = useCallback(
    (event: OrderEvent) => setOrder((before) => orderReducer(before, event)),
    [setOrder],
  );

  const operations = useMemo(() => {
    const choose = (choices: Partial<OrderState>) => dispatch({ type: 'chosen', choices });
    return {
      setGroup: (group?: { slug: string }) => choose({ groupSlug: group?.slug }),
      setBrand: (brand?: { slug: string }) => choose({ brandSlug: brand?.slug }),
      setLocation: (location?: { id: number }) => choose({ locationId: location?.id }),
      /** Also clears the current menu. The basket stays. */
      setIsDelivery: (isDelivery: boolean) => choose({ isDelivery }),
      setDeliveryAddress: (address?: { id: number }) => choose({ deliveryAddressId: address?.id }),
      /** With a `share` it is a percentage, and follows the order's price. */
      setTipAmount: (dollars?: number, share?: number) =>
        choose({ additionalTipAmount: dollars, tipShare: share }),
      /** Without an offer it is the choice of none. */
      setOffer: (offer?: { id: number } | null) => choose({ selectedOfferId: offer?.id ?? null }),
      resetOffers: () => choose({ selectedOfferId: undefined }),
      setIgnoreBalance: (ignoreBalance: boolean) => choose({ ignoreBalance }),
      setIgnoreSavings: (ignoreSavings: boolean) => choose({ ignoreSavings }),
      setIsExpensing: (isExpensing: boolean) => choose({ isExpensing }),
      setRequestedPickupDate: (requestedPickupDate?: Date) =>
        dispatch({ type: 'detailsGiven', details: { requestedPickupDate } }),
      setCurrentMenu: (currentMenuId?: string) =>
        dispatch({ type: 'detailsGiven', details: { currentMenuId } }),
      setPaymentMethod: (paymentMethod?: PaymentMethod) =>
        dispatch({ type: 'detailsGiven', details: { paymentMethod } }),
      setCustomer: (customer: Customer) =>
        dispatch({ type: 'detailsGiven', details: { customer } }),
      /** Takes the place of the line with the same id, or goes last. */
      updateOrder: (line: BasketLine) => dispatch({ type: 'lineSaved', line }),
      removeItem: (id: string) => dispatch({ type: 'linesRemoved', ids: [id] }),
      removeItems: (ids: string[]) => dispatch({ type: 'linesRemoved', ids }),
      clearBasket: () => dispatch({ type: 'basketCleared' }),
      resetTicket: () => dispatch({ type: 'ticketCleared' }),
      /** Keeps the restaurant, the address, the contact details and the card. */
      resetOrder: () => dispatch({ type: 'restarted', start: start.current }),
    };
  }, [dispatch, start]);

  return { order, latest, dispatch, operations };
}

function useStartValues(): StartValues {
  const { delivery, newCheckoutFlow } = useFeature();
  const usesBalance = useBalanceByDefault();
  return {
    isDelivery: delivery.active,
    ignoreSavings: newCheckoutFlow.active,
    ignoreBalance: newCheckoutFlow.active && !usesBalance,
  };
}
