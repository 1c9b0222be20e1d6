import { SavoraAPI } from '@/core/api/SavoraAPI';
import { toCents } from '@/core/money';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import { historySearch } from '../runner/historySearch';
import type { MoneyAction } from '../runner/moveMoney';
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

const creditPurchase = (
  account: string,
  option: CreditOption,
  path: string,
  body: object,
): MoneyAction<true> => ({
  subject: `top-up/${account}/${option.id}`,
  ensureAsShown: () => ensurePriceAsShown(option, account),
  async send({ signal }) {
    await SavoraAPI().post(path, body, { signal });
    return true;
  },
  byTrace: historySearch({ kind: 'top-up', account }, amountsOf(option), () => true),
  standing: balanceOf(account),
});

export const cashPurchase = (option: CreditOption, cardId: number, campaignName?: string) =>
  creditPurchase('cash', option, '/api/v5/savora_cash/purchase_offers', {
    savora_cash_purchase: {
      stripe_source_id: cardId,
      savora_cash_offer_id: option.id,
      campaign_name: campaignName || 'none',
    },
  } satisfies CashPurchaseBody);

export const groupCreditPurchase = (groupSlug: string, option: CreditOption, cardId: number) =>
  creditPurchase(groupSlug, option, '/api/v2/gift_card_purchases.json', {
    gift_card_purchase: {
      gift_card_option_id: option.id,
      stripe_source_id: cardId,
      agrees_with_tos_privacy: 'on',
    },
  } satisfies GroupPurchaseBody);
