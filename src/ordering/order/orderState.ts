import type { SavoraError } from '@/core/api/errors';
import { tipAtRate } from '@/payment/transaction/tipRate';
import type { Ticket } from '@/store/records/ticket';
import type { PaymentMethod } from '@/store/records/user';
import type { BasketLine } from '../model/basketLine';

export type OrderPlace = { groupSlug?: string; brandSlug?: string; locationId?: number };

/** Where the member orders, and how they want to get and pay it. */
export type OrderState = OrderPlace & {
  isDelivery: boolean;
  deliveryAddressId?: number;
  /** Dollars. */
  additionalTipAmount?: number;
  /** Absent for a tip that was typed. */
  tipShare?: number;
  /** Null: the member chose to use none. */
  selectedOfferId?: number | null;
  ignoreBalance: boolean;
  ignoreSavings: boolean;
  isExpensing?: boolean;
};

export type Customer = {
  email: string;
  phoneNumber: string;
  firstName: string;
  lastName: string;
  country: string;
};

type Details = {
  customer: Customer;
  paymentMethod?: PaymentMethod;
  /** Absent: as soon as possible. */
  requestedPickupDate?: Date;
  currentMenuId?: string;
};

/** The server's price for the order. */
type Draft = {
  ticket?: Ticket;
  error?: SavoraError;
  loading: boolean;
  /** The number of the newest calculation. */
  run: number;
  /** The ticket was cleared since that calculation began. */
  isRunOutdated: boolean;
};

export type Order = Details & {
  state: OrderState;
  items: BasketLine[];
  draft: Draft;
  /** Counts the changes that need a new draft ticket. */
  revision: number;
};

export type StartValues = Pick<OrderState, 'isDelivery' | 'ignoreBalance' | 'ignoreSavings'>;

export type OrderEvent =
  | { type: 'chosen'; choices: Partial<OrderState> }
  | { type: 'detailsGiven'; details: Partial<Details> }
  | { type: 'lineSaved'; line: BasketLine }
  | { type: 'linesRemoved'; ids: string[] }
  | { type: 'basketCleared' }
  | { type: 'restarted'; start: StartValues }
  | { type: 'ticketCleared' }
  | { type: 'calculationStarted' }
  | { type: 'calculationEnded'; run: number; result: { ticket: Ticket } | { error: SavoraError } };

export const startOrder = (state: OrderState, member: Partial<Customer> = {}): Order => ({
  state,
  customer: {
    email: member.email ?? '',
    phoneNumber: member.phoneNumber ?? '',
    firstName: member.firstName ?? '',
    lastName: member.lastName ?? '',
    country: member.country || 'US',
  },
  items: [],
  draft: { loading: true, run: 0, isRunOutdated: false },
  revision: 0,
});

/** A change that bears on the price drops the ticket in the same step: none shows beside another basket. */
export function orderReducer(order: Order, event: OrderEvent): Order {
  const next = withCurrentTip(apply(order, event));
  if (isPricedAlike(order, next)) return next;
  return { ...next, draft: withoutTicket(next.draft), revision: order.revision + 1 };
}

function withCurrentTip(order: Order): Order {
  const { state, draft } = order;
  const tip = state.tipShare && tipAtRate(state.tipShare, draft);
  if (tip === undefined || tip === state.additionalTipAmount) return order;
  return { ...order, state: { ...state, additionalTipAmount: tip } };
}

const isPricedAlike = (one: Order, other: Order) =>
  one.items === other.items &&
  one.state.locationId === other.state.locationId &&
  one.state.isDelivery === other.state.isDelivery &&
  one.state.deliveryAddressId === other.state.deliveryAddressId &&
  one.requestedPickupDate?.getTime() === other.requestedPickupDate?.getTime();

const withoutTicket = (draft: Draft): Draft => ({
  ...draft,
  ticket: undefined,
  isRunOutdated: true,
});

function apply(order: Order, event: OrderEvent): Order {
  const { state, items, draft } = order;
  switch (event.type) {
    case 'chosen': {
      const next = { ...state, ...event.choices };
      // An offer for takeout may be refused for a delivery.
      if (next.isDelivery !== state.isDelivery) next.selectedOfferId = undefined;
      const keepsMenu = !('isDelivery' in event.choices) && next.locationId === state.locationId;
      return { ...order, state: next, currentMenuId: keepsMenu ? order.currentMenuId : undefined };
    }
    case 'detailsGiven':
      return { ...order, ...event.details };
    case 'lineSaved':
      return { ...order, items: withLine(items, event.line) };
    case 'linesRemoved':
      return { ...order, items: items.filter(({ id }) => !event.ids.includes(id)) };
    case 'basketCleared':
      return { ...order, items: [] };
    case 'restarted': {
      const { groupSlug, brandSlug, locationId, deliveryAddressId } = state;
      return {
        ...order,
        state: { groupSlug, brandSlug, locationId, deliveryAddressId, ...event.start },
        items: [],
        currentMenuId: undefined,
        requestedPickupDate: undefined,
      };
    }
    case 'ticketCleared':
      return { ...order, draft: withoutTicket(draft) };
    case 'calculationStarted':
      return {
        ...order,
        draft: { ...draft, loading: true, run: draft.run + 1, isRunOutdated: false },
      };
    case 'calculationEnded': {
      if (event.run !== draft.run) return order;
      const told = draft.isRunOutdated ? {} : { error: undefined, ...event.result };
      return { ...order, draft: { ...draft, ...told, loading: false } };
    }
  }
}

const withLine = (items: BasketLine[], line: BasketLine) =>
  items.some(({ id }) => id === line.id)
    ? items.map((other) => (other.id === line.id ? line : other))
    : [...items, line];
