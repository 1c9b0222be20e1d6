import type { SavoraError } from '@/core/api/errors';
import { listOf, textOf } from '@/core/wire';
import type { BasketLine } from '@/ordering/model/basketLine';

type SoldOutRecord = {
  error_type?: string;
  log?: { info?: { unavailable_ids?: (string | number)[] } };
};

/** The items that a refusal names. Nothing for any other failure. */
export function soldOutIds({ raw }: SavoraError): string[] | undefined {
  const record: SoldOutRecord = raw ?? {};
  if (record.error_type !== 'online_ordering_unavailable_item') return undefined;
  return listOf(record.log?.info?.unavailable_ids, textOf);
}

/** The list is empty when what is sold out is only a choice on a line. */
export const soldOutLines = (ids: string[], basket: BasketLine[]) =>
  basket.filter(({ menuItemId }) => ids.includes(menuItemId));
