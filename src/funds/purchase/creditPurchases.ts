import { SavoraAPI } from '@/core/api/SavoraAPI';
import type { Money } from '@/core/money';
import type { CreditOption } from '@/store/records/cash';
import { findAttempts } from '../runner/attempts';
import { historySearch } from '../runner/historySearch';
import { findEarlierSuccess, type MoneyAction, moveMoney } from '../runner/moveMoney';

/** POST /api/v5/savora_cash/purchase_offers */
export type CashPurchaseBody = {
  savora_cash_purchase: {
    stripe_source_id: number;
    savora_cash_offer_id: number;
    campaign_name: string;
  };
};

/** POST /api/v2/gift_card_purchases.json */
export type GroupPurchaseBody = {
  gift_card_purchase: {
    gift_card_option_id: number;
    stripe_source_id: number;
    agrees_with_tos_privacy: 'on';
  };
};

/** The history may tell of a purchase by what was paid for it, or by what it brought. */
export const amountsOf = (option: CreditOption) => [option.payAmount, option.creditAmount];

const buyCredit = (account: string, option: CreditOption, path: string, body: object) =>
  moveMoney<true>({
    subject: `top-up/${account}/${option.id}`,
    async send({ signal }) {
      await SavoraAPI().post(path, body, { signal });
      return true;
    },
    byTrace: creditSearch(account, amountsOf(option)),
  });

const creditSearch = (account: string, amounts: (Money | number)[]) =>
  historySearch({ kind: 'top-up', account }, amounts, () => true as const);

/**
 * Whether credit was bought of which the app, closed too early, couldn't tell. The member has to
 * read of it now: else it would pass for the success of their next purchase, which buys nothing.
 */
export async function findUntoldPurchase(signal: AbortSignal): Promise<boolean> {
  let isFound = false;
  for (const { subject, trace } of findAttempts('top-up')) {
    const earlier: MoneyAction<true> = {
      subject,
      send: () => Promise.reject(new Error('A purchase is only asked for here')),
      byTrace: trace && creditSearch(trace.place, []),
    };
    isFound = (await findEarlierSuccess(earlier, signal).catch(() => undefined)) || isFound;
  }
  return isFound;
}

export const buyCash = (option: CreditOption, cardId: number, campaignName?: string) =>
  buyCredit('cash', option, '/api/v5/savora_cash/purchase_offers', {
    savora_cash_purchase: {
      stripe_source_id: cardId,
      savora_cash_offer_id: option.id,
      campaign_name: campaignName || 'none',
    },
  } satisfies CashPurchaseBody);

export const buyGroupCredit = (groupSlug: string, option: CreditOption, cardId: number) =>
  buyCredit(groupSlug, option, '/api/v2/gift_card_purchases.json', {
    gift_card_purchase: {
      gift_card_option_id: option.id,
      stripe_source_id: cardId,
      agrees_with_tos_privacy: 'on',
    },
  } satisfies GroupPurchaseBody);
