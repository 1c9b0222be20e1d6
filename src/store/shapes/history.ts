import { type Fields, flag, list, number, optional, record, text } from '@/core/shapes';
import type { HistoryState } from '../historySlice';
import type { OrderStep, Transaction } from '../records/transaction';

const orderStep = record<OrderStep>({ label: text, finished: flag });

const transaction = record<Transaction>({
  id: number,
  title: text,
  locationLabel: text,
  createdAt: text,
  order: optional(
    record({ pickupTime: optional(text), pickupLabel: optional(text), status: list(orderStep) }),
  ),
  delivery: optional(
    record({
      status: text,
      deliveryLabel: text,
      failedAtTime: optional(text),
      droppedOffTime: optional(text),
      estimatedDropOffTime: optional(text),
    }),
  ),
});

export const historyFields: Fields<HistoryState> = {
  transactions: list(transaction),
  lastUpdatedAt: number,
};
