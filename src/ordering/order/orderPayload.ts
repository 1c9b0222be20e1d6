import { toCents } from '@/core/money';
import { savedCardOf } from '@/funds/cards/savedCardOf';
import { Target } from '@/store/target';
import type { BasketLine } from '../model/basketLine';
import type { GroupSelections } from '../model/selections';
import type { Customer, Order } from './orderState';

type Reference = { pos_id: string };

export type ModifierSubmission = {
  item: Reference;
  optionGroup: Reference;
  /** That of the line, at every depth. An option that is taken twice has two entries. */
  quantity: number;
  modifiers: ModifierSubmission[];
};

export type MenuItemSubmission = {
  item: Reference;
  itemGroup: Reference;
  quantity: number;
  modifiers: ModifierSubmission[];
};

export type OrderPayload = {
  checks: [
    {
      customer: { email: string; phone: string; lastName: string; firstName: string };
      selections: MenuItemSubmission[];
    },
  ];
};

/** The body that prices an order, and the one that places it. */
export type OrderTransactionPayload = {
  /** Without `promisedDate` it is made as soon as possible. */
  order_payload: OrderPayload & { promisedDate?: string };
  location_id?: number;
  project?: string;
  /** In cents. */
  tip: { amount: number; stripe_source_id?: number };
  is_delivery: boolean;
  delivery: { delivery_provider_id: 1; user_address_id?: number };
  /** The credit-back rate that the member was shown, where it can change. */
  presented_rate: number | null;
  transaction: {
    offer_claim_id?: number;
    force_overspend: boolean;
    as_discount: boolean;
    charge_stripe_source_id?: number;
    is_expensing: boolean;
  };
};

/** What the body needs to know of the member's account. */
export type AccountTerms = {
  addresses: { id: number }[];
  offerClaimId?: number;
  presentedRate: number | null;
};

export function toTransactionPayload(
  { state, items, customer, paymentMethod, requestedPickupDate }: Order,
  { addresses, offerClaimId, presentedRate }: AccountTerms,
  time: number,
): OrderTransactionPayload {
  const cardId = savedCardOf(paymentMethod)?.id;
  // The member may have deleted the address since they chose it.
  const address = addresses.find(({ id }) => id === state.deliveryAddressId);
  const isScheduled = requestedPickupDate && requestedPickupDate.getTime() > time;
  return {
    order_payload: {
      ...createOrderPayload(items, customer),
      promisedDate: isScheduled ? requestedPickupDate.toISOString() : undefined,
    },
    location_id: state.locationId,
    project: state.groupSlug,
    tip: { amount: toCents(state.additionalTipAmount ?? 0), stripe_source_id: cardId },
    is_delivery: state.isDelivery,
    delivery: { delivery_provider_id: 1, user_address_id: address?.id },
    presented_rate: presentedRate,
    transaction: {
      offer_claim_id: offerClaimId,
      force_overspend: state.ignoreBalance,
      as_discount: Target.current === 'tolvo',
      charge_stripe_source_id: cardId,
      is_expensing: state.isExpensing ?? false,
    },
  };
}

export const createOrderPayload = (
  items: BasketLine[],
  { email, phoneNumber, lastName, firstName }: Customer,
): OrderPayload => ({
  checks: [
    {
      customer: { email, phone: phoneNumber, lastName, firstName },
      selections: items.map(createMenuItemSubmission),
    },
  ],
});

export const createMenuItemSubmission = (line: BasketLine): MenuItemSubmission => ({
  item: { pos_id: line.menuItemId },
  itemGroup: { pos_id: line.categoryId },
  quantity: line.quantity,
  modifiers: [...Object.values(line.portions), line.modifiers].flatMap((selections) =>
    toEntries(selections, line.quantity),
  ),
});

const toEntries = (selections: GroupSelections, lineQuantity: number): ModifierSubmission[] =>
  Object.values(selections)
    .flatMap((chosen) => Object.values(chosen))
    .flatMap(({ option, parentId, quantity, modifiers = {} }) =>
      Array.from({ length: quantity }, () => ({
        item: { pos_id: option.posId },
        optionGroup: { pos_id: parentId },
        quantity: lineQuantity,
        modifiers: toEntries(modifiers, lineQuantity),
      })),
    );
