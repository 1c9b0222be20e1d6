import { DateTime } from 'luxon';
import { useState } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { logIssue } from '@/core/events/record';
import { type Money, money } from '@/core/money';
import { persistedQuery, queryClient, usePersistedQuery } from '@/core/queryCache';
import {
  dateOf,
  flagOf,
  idOf,
  listOf,
  moneyOf,
  numberOf,
  oneOf,
  recordOf,
  required,
  requiredListOf,
  textOf,
} from '@/core/wire';
import { listKeeper } from '@/domain/cachedSelector';
import type { OrderStep, Transaction } from '@/store/records/transaction';

/** GET /api/v5/current_user/order_history?show_completed=true */
export type OrderHistoryReply = {
  /** Payments stand here as well; only online orders have an `order`. */
  transactions: TransactionRecord[];
  tabs?: OpenTabRecord[] | null;
};

type Text = string | null;

export type TransactionRecord = {
  id: number;
  title: string;
  location_label: string;
  created_at: string;
  order?: { pickup_time?: Text; pickup_label?: Text; status?: OrderStep[] | null } | null;
  delivery_request?: { config?: DeliveryRecord | null } | null;
};

type DeliveryRecord = {
  status: string;
  failed_at?: Text;
  delivered_at?: Text;
  drop_off_eta?: Text;
};

const tabStatuses = [
  'created',
  'open',
  'closed',
  'settling',
  'settled',
  'stripe_error_no_holds',
  'stripe_error_pending_holds',
] as const;

export type TabStatus = (typeof tabStatuses)[number];

export type OpenTabRecord = {
  id: number;
  code: string;
  status: TabStatus;
  location_id: number;
  amount: number | string;
  tip_amount?: number | string | null;
  created_at: string;
  errors?: TabError[] | null;
};

export type TabError = { headline?: string; message?: string };

/** A running bill at a restaurant, held on the member's card. */
export type OpenTabTransaction = {
  id: number;
  /** What the member shows to the staff. */
  code: string;
  status: TabStatus;
  locationId: number;
  amount: Money;
  tip: Money;
  createdAt: string;
  errors: TabError[];
};

/** The member's online orders and tabs, newest first. */
type OrderList = { lastUpdatedAt: number; orders: Transaction[]; tabs: OpenTabTransaction[] };

export function transformTransaction(record: TransactionRecord): Transaction {
  const order = recordOf(record.order);
  const delivery = recordOf(record.delivery_request?.config);
  const status = listOf(order?.status, toStep);
  return {
    id: idOf(record.id),
    title: textOf(record.title) ?? '',
    locationLabel: textOf(record.location_label) ?? '',
    createdAt: textOf(record.created_at) ?? '',
    ...(order && {
      order: {
        pickupTime: textOf(order.pickup_time),
        pickupLabel: textOf(order.pickup_label),
        status,
      },
    }),
    ...(delivery && {
      delivery: {
        status: textOf(delivery.status) ?? '',
        deliveryLabel: labelDelivery(delivery, status),
        failedAtTime: textOf(delivery.failed_at),
        droppedOffTime: textOf(delivery.delivered_at),
        estimatedDropOffTime: textOf(delivery.drop_off_eta),
      },
    }),
  };
}

const toStep = ({ label, finished }: OrderStep): OrderStep => ({
  label: required(textOf(label)),
  finished: flagOf(finished),
});

function labelDelivery(delivery: DeliveryRecord, steps: OrderStep[]): string {
  if (delivery.status === 'failed') return 'Delivery Failed';
  if (textOf(delivery.delivered_at)) return 'Delivered';
  const time = dateOf(delivery.drop_off_eta);
  if (time) return `Drop-off ETA ${DateTime.fromJSDate(time).toLocaleString(DateTime.TIME_SIMPLE)}`;
  return steps.findLast(({ finished }) => finished)?.label ?? 'Drop-off soon';
}

export const transformOpenTabTransaction = (record: OpenTabRecord): OpenTabTransaction => ({
  id: idOf(record.id),
  code: textOf(record.code) ?? '',
  status: required(oneOf(record.status, tabStatuses)),
  locationId: numberOf(record.location_id) ?? 0,
  amount: moneyOf(record.amount) ?? money(0),
  tip: moneyOf(record.tip_amount) ?? money(0),
  createdAt: textOf(record.created_at) ?? '',
  errors: listOf(record.errors, ({ headline, message }) => ({
    headline: textOf(headline),
    message: textOf(message),
  })),
});

const newestFirst = (one: { createdAt: string }, other: { createdAt: string }) =>
  other.createdAt < one.createdAt ? -1 : Number(other.createdAt > one.createdAt);

export async function fetchOrderList(): Promise<OrderList> {
  try {
    const { data } = await SavoraAPI().get<OrderHistoryReply>(
      '/api/v5/current_user/order_history?show_completed=true',
    );
    const orders = requiredListOf(data.transactions, transformTransaction).filter(
      ({ order }) => order,
    );
    const tabs = listOf(data.tabs, transformOpenTabTransaction);
    return { lastUpdatedAt: now(), orders: orders.sort(newestFirst), tabs: tabs.sort(newestFirst) };
  } catch (failure) {
    logIssue('Failed to fetch active orders', { failure: String(failure) });
    throw failure;
  }
}

const ORDER_LIST_QUERY_KEY = 'order-list';

const orderListQuery = persistedQuery(ORDER_LIST_QUERY_KEY, fetchOrderList);

/** For code outside views: looks among the orders at hand. */
export const findKnownOrder = (id: string): Transaction | undefined =>
  queryClient
    .getQueryData(orderListQuery.queryKey)
    ?.orders.find((order) => String(order.id) === id);

/** Loads the orders anew when the one that is looked for isn't at hand. */
export async function findOrder(id: string): Promise<Transaction | undefined> {
  if (!findKnownOrder(id)) await queryClient.fetchQuery({ ...orderListQuery, staleTime: 0 });
  return findKnownOrder(id);
}

const none: OrderList = { lastUpdatedAt: 0, orders: [], tabs: [] };

/** All who call it share one list. The parts of it stay the same while they hold the same records. */
export function useActiveOrders(options: { pollInterval?: number } = {}) {
  const { data = none, update } = usePersistedQuery(ORDER_LIST_QUERY_KEY, fetchOrderList, options);
  const [keepList] = useState(listKeeper);
  return {
    transactions: data.orders,
    inProgressActiveOrders: keepList(data.orders.filter(isInProgress)),
    inProgressOpenTabs: keepList(filterInProgressTabs(data.tabs)),
    update,
  };
}

const DAY = 24 * 60 * 60_000;

/** An order that nothing was heard of for a day is over, whatever its steps say. */
export function isInProgress({ order, delivery }: Transaction): boolean {
  if (delivery?.droppedOffTime || delivery?.failedAtTime || delivery?.status === 'failed')
    return false;
  const expectedAt = delivery ? delivery.estimatedDropOffTime : order?.pickupTime;
  const isRecent = now() - Date.parse(expectedAt ?? '') <= DAY;
  return isRecent && order?.status.some(({ finished }) => !finished) === true;
}

const tabStatusesInProgress: TabStatus[] = [
  'open',
  'closed',
  'settling',
  'stripe_error_no_holds',
  'stripe_error_pending_holds',
];

export const filterInProgressTabs = (tabs: OpenTabTransaction[]) =>
  tabs.filter(({ status }) => tabStatusesInProgress.includes(status));
