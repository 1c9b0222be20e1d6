import { useMemo, useState } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { logIssue } from '@/core/events/record';
import {
  type PersistedQueryOptions,
  persistedQuery,
  queryClient,
  usePersistedQuery,
} from '@/core/queryCache';
import { listOf, requiredListOf } from '@/core/wire';
import { listKeeper } from '@/domain/cachedSelector';
import { selectLocationFinder, useSelector } from '@/domain/selectors';
import type { RecordId, Transaction } from '@/store/records/transaction';
import { filterInProgressTabs } from '../openTab/openTabService';
import { transformTabToTransaction } from '../openTab/transformTab';
import { toHistoryEntry } from './historyRecords';
import {
  type OpenTabRecord,
  type OpenTabTransaction,
  transformOpenTabTransaction,
} from './openTabTransaction';
import { isActiveOrder, isInProgress } from './orderProgress';
import type { TransactionRecord } from './transactionRecord';

export const ORDER_LIST_QUERY_KEY = 'order-list';

export const ACTIVE_ITEMS_POLL_INTERVAL_MS = 30_000;

export const ORDER_HISTORY_PATH = '/api/v5/current_user/order_history?show_completed=true';

export type OrderHistoryReply = {
  /** Payments stand here as well; only online orders have an `order`. */
  transactions: TransactionRecord[];
  tabs?: OpenTabRecord[] | null;
};

/** The member's online orders and tabs, newest first. */
export type OrderList = {
  lastUpdatedAt?: number;
  orders: Transaction[];
  tabs: OpenTabTransaction[];
};

const newestFirst = (one: { createdAt: string }, other: { createdAt: string }) =>
  other.createdAt < one.createdAt ? -1 : Number(other.createdAt > one.createdAt);

/** No poll starts while a read is under way: one that hangs would end them all. */
const REPLY_LIMIT = 20_000;

export async function fetchOrderList(): Promise<OrderList> {
  try {
    const { data } = await SavoraAPI().get<OrderHistoryReply>(ORDER_HISTORY_PATH, {
      limit: REPLY_LIMIT,
    });
    const orders = requiredListOf(data.transactions, (record) =>
      record.order ? toHistoryEntry(record) : undefined,
    );
    const tabs = listOf(data.tabs, transformOpenTabTransaction);
    return { lastUpdatedAt: now(), orders: orders.sort(newestFirst), tabs: tabs.sort(newestFirst) };
  } catch (failure) {
    logIssue('Failed to fetch active orders', { failure: String(failure) });
    throw failure;
  }
}

const orderListQuery = persistedQuery(ORDER_LIST_QUERY_KEY, fetchOrderList);

const findById = (orders: Transaction[], id: RecordId) =>
  orders.find((order) => String(order.id) === String(id));

/** For code outside views: looks among the orders at hand. */
export const findKnownOrder = (id: RecordId): Transaction | undefined =>
  findById(queryClient.getQueryData(orderListQuery.queryKey)?.orders ?? [], id);

/** Loads the orders anew when the one that is looked for isn't at hand. */
export async function findOrder(id: RecordId): Promise<Transaction | undefined> {
  if (!findKnownOrder(id)) await queryClient.fetchQuery({ ...orderListQuery, staleTime: 0 });
  return findKnownOrder(id);
}

const none: OrderList = { orders: [], tabs: [] };

/** The time differs at each poll, also when nothing else does. */
const withoutTime = ({ orders, tabs }: OrderList): OrderList => ({ orders, tabs });

type Options = Omit<PersistedQueryOptions<OrderList>, 'initialState' | 'select'>;

/**
 * All who call it share one list, which is read only while a member is signed in. The parts of it
 * stay the same while they hold the same records.
 */
export function useActiveOrders(options: Options = {}) {
  const isSignedIn = useSelector(({ user }) => Boolean(user.token));
  const { data, loading, update } = usePersistedQuery(ORDER_LIST_QUERY_KEY, fetchOrderList, {
    ...options,
    select: withoutTime,
    disableInitialFetch: options.disableInitialFetch || !isSignedIn,
  });
  const { orders, tabs } = (isSignedIn && data) || none;

  // A keeper knows a list by its first record, which these lists may have in common.
  const [keep] = useState(() => ({ active: listKeeper(), inProgress: listKeeper() }));
  const inProgressActiveOrders = keep.inProgress(orders.filter(isInProgress));
  const inProgressOpenTabs = keep.inProgress(filterInProgressTabs(tabs));

  const findLocation = useSelector(selectLocationFinder);
  const allActiveItems = useMemo(
    () => [
      ...inProgressActiveOrders,
      ...inProgressOpenTabs.map((tab) => {
        const location = tab.locationId ? findLocation(tab.locationId) : undefined;
        return transformTabToTransaction(tab, location, location?.getBrand());
      }),
    ],
    [inProgressActiveOrders, inProgressOpenTabs, findLocation],
  );

  return {
    loading,
    update,
    transactions: orders,
    activeOrders: keep.active(orders.filter(isActiveOrder)),
    inProgressActiveOrders,
    allTabs: tabs,
    inProgressOpenTabs,
    allActiveItems,
  };
}

export function useActiveOrder(id: RecordId) {
  const { transactions } = useActiveOrders({ pollInterval: ACTIVE_ITEMS_POLL_INTERVAL_MS });
  return { transaction: findById(transactions, id) };
}
