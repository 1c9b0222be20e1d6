import type { SavoraError } from '@/core/api/errors';
import { listOf, textOf } from '@/core/wire';
import type { BasketLine } from '@/ordering/model/basketLine';

type SoldOutRecord = {
  error_type?: string;
  log?: { info?: { unavailable_ids?: (string | number)[] } };
};

/** Nothing for any other failure. The list is empty when what is sold out is only a choice on a line. */
export function soldOutLines({ raw }: SavoraError, basket: BasketLine[]): BasketLine[] | undefined {
  const record: SoldOutRecord = raw ?? {};
  if (record.error_type !== 'online_ordering_unavailable_item') return undefined;
  const ids = listOf(record.log?.info?.unavailable_ids, textOf);
  return basket.filter(({ menuItemId }) => ids.includes(menuItemId));
}
