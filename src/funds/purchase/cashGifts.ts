import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type Money, toCents } from '@/core/money';
import { idOf, moneyOf, required, textOf } from '@/core/wire';
import type { CreditOption } from '@/store/records/cash';
import type { Gift } from '../cash/gift';
import { historySearch } from '../runner/historySearch';
import type { MoneyAction } from '../runner/moveMoney';
import { amountsOf, type CashPurchaseBody } from './creditPurchases';
import { ensurePriceAsShown } from './priceAsShown';

/** POST /api/v5/savora_cash/gifts. The amount is in cents. */
export type CashGiftBody = { savora_cash_gift: { message: string; name: string; amount: number } };

/** POST /api/v5/savora_cash/purchases */
export type CashGiftPurchaseBody = CashPurchaseBody & {
  savora_cash_purchase: { message: string; name: string; keep_gift_bonus: boolean };
};

/** The reply to both. The amount is in dollars. */
export type CashGiftReply = { gift: { id: number; amount: number | string; gift_code: string } };

/** What the giver has filled in. */
export type GiftWishes = Pick<
  Gift,
  'recipient' | 'message' | 'deliveryType' | 'email' | 'dateScheduled'
>;

const toGift = (wishes: GiftWishes, id: unknown, amount: unknown, code: unknown): Gift => ({
  ...wishes,
  account: 'cash',
  groupName: 'Savora Cash',
  id: idOf(id),
  amount: required(moneyOf(amount)),
  code: required(textOf(code)),
  claimed: false,
  revoked: false,
});

function giftAction(
  wishes: GiftWishes,
  amounts: (Money | number)[],
  path: string,
  body: object,
): MoneyAction<Gift> {
  const byTrace = historySearch(
    { kind: 'gift', account: 'cash', recipient: wishes.recipient },
    amounts,
    ({ gift, amount }) => toGift(wishes, gift?.id, gift?.amount ?? amount, gift?.redemption_code),
  );
  return {
    subject: `gift/${byTrace.trace.place}/${byTrace.trace.amounts}`,
    async send({ signal }) {
      const { gift } = (await SavoraAPI().post<CashGiftReply>(path, body, { signal })).data;
      return toGift(wishes, gift.id, gift.amount, gift.gift_code);
    },
    byTrace,
  };
}

/** Gives a part of the cash balance away. */
export const cashGift = (wishes: GiftWishes, amount: Money | number) =>
  giftAction(wishes, [amount], '/api/v5/savora_cash/gifts', {
    savora_cash_gift: { message: wishes.message, name: wishes.recipient, amount: toCents(amount) },
  } satisfies CashGiftBody);

type GiftOrder = {
  option: CreditOption;
  cardId: number;
  keepsBonus: boolean;
  campaignName?: string;
};

export const cashGiftPurchase = (wishes: GiftWishes, order: GiftOrder): MoneyAction<Gift> => ({
  ...giftAction(wishes, amountsOf(order.option), '/api/v5/savora_cash/purchases', {
    savora_cash_purchase: {
      message: wishes.message,
      name: wishes.recipient,
      keep_gift_bonus: order.keepsBonus,
      stripe_source_id: order.cardId,
      savora_cash_offer_id: order.option.id,
      campaign_name: order.campaignName || 'none',
    },
  } satisfies CashGiftPurchaseBody),
  ensureAsShown: () => ensurePriceAsShown(order.option, 'cash'),
});
