import { SavoraAPI } from '@/core/api/SavoraAPI';
import { toCents } from '@/core/money';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import { historySearch } from '../runner/historySearch';
import { moveMoney } from '../runner/moveMoney';
import { ensurePriceAsShown } from './priceAsShown';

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

/** The account holds so much now. A balance that has changed since a press shows what came of that. */
const balanceOf = (account: string) => {
  const { cash, wallet } = store.getState();
  return toCents((account === 'cash' ? cash.balance : wallet.accounts[account]?.balance) ?? 0);
};

const buyCredit = (
  account: string,
  option: CreditOption,
  [path, body]: [path: string, body: object],
  page?: AbortSignal,
) =>
  moveMoney<true>(
    {
      subject: `top-up/${account}/${option.id}`,
      ensureAsShown: () => ensurePriceAsShown(option, account),
      async send({ signal }) {
        await SavoraAPI().post(path, body, { signal });
        return true;
      },
      byTrace: historySearch({ kind: 'top-up', account }, amountsOf(option), () => true),
      standing: balanceOf(account),
    },
    page,
  );

export const buyCash = (
  option: CreditOption,
  cardId: number,
  campaignName?: string,
  page?: AbortSignal,
) => {
  const body: CashPurchaseBody = {
    savora_cash_purchase: {
      stripe_source_id: cardId,
      savora_cash_offer_id: option.id,
      campaign_name: campaignName || 'none',
    },
  };
  return buyCredit('cash', option, ['/api/v5/savora_cash/purchase_offers', body], page);
};

export const buyGroupCredit = (
  groupSlug: string,
  option: CreditOption,
  cardId: number,
  page?: AbortSignal,
) => {
  const body: GroupPurchaseBody = {
    gift_card_purchase: {
      gift_card_option_id: option.id,
      stripe_source_id: cardId,
      agrees_with_tos_privacy: 'on',
    },
  };
  return buyCredit(groupSlug, option, ['/api/v2/gift_card_purchases.json', body], page);
};
