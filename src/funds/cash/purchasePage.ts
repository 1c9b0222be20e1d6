import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { requiredListOf, textOf } from '@/core/wire';
import { type CreditOptionRecord, toCreditOption } from '@/domain/wallet/creditOption';
import type { CreditOption } from '@/store/records/cash';

/** GET /api/v5/gcos/<slug>/?ids=&code= */
export type PurchasePageReply = {
  account?: string | null;
  brand_slug?: string | null;
  gcos: CreditOptionRecord[];
};

export type PurchasePage = { account?: string; brand?: string; creditOptions: CreditOption[] };

/** The credit that a group sells, or what a promotion offers of it. */
export async function getPurchasePage(
  slug: string,
  { ids = [], code = '' }: { ids?: number[]; code?: string } = {},
): Promise<PurchasePage> {
  const { data } = await SavoraAPI().get<PurchasePageReply>(apiPath`/api/v5/gcos/${slug}/`, {
    params: { ids: ids.join(), code },
  });
  return {
    account: textOf(data.account),
    brand: textOf(data.brand_slug),
    creditOptions: requiredListOf(data.gcos, toCreditOption),
  };
}
