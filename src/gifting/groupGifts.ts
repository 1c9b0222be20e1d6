import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type Money, money } from '@/core/money';
import { idOf, moneyOf, required, textOf } from '@/core/wire';
import type { Gift } from '@/funds/cash/gift';
import { amountsOf } from '@/funds/purchase/creditPurchases';
import { ensurePriceAsShown } from '@/funds/purchase/priceAsShown';
import { type HistoryEntryRecord, historySearch } from '@/funds/runner/historySearch';
import type { MoneyAction } from '@/funds/runner/moveMoney';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';

/** POST /api/v2/credit_gifts.json. The amount is in dollars. */
export type GroupGiftBody = {
  credit_gift: { source_credit_id: number; name: string; amount: number; message: string };
};

/** POST /api/v5/current_user/gifts */
export type GroupGiftPurchaseBody = {
  gift_purchase: {
    stripe_source_id: number;
    gift_card_option_id: number;
    project_id: number;
    name: string;
    message: string;
  };
};

/** The reply to both. */
export type GroupGiftReply = {
  credit_gift: {
    id: number;
    project_name: string;
    project_slug: string;
    amount: number | string;
    name?: string | null;
    message?: string | null;
    redemption_code: string;
  };
};

type GiftRecord = Partial<Record<keyof GroupGiftReply['credit_gift'], unknown>>;

const toGift = (record: GiftRecord): Gift => ({
  id: idOf(record.id),
  groupName: textOf(record.project_name) ?? '',
  amount: required(moneyOf(record.amount)),
  recipient: textOf(record.name) ?? '',
  message: textOf(record.message) ?? '',
  code: required(textOf(record.redemption_code)),
  account: textOf(record.project_slug) ?? '',
});

/** A gift as the history tells of it. */
export const giftOfEntry = ({ gift, amount, title, account_type }: HistoryEntryRecord) =>
  toGift({
    ...gift,
    amount: gift?.amount ?? amount,
    project_name: title,
    project_slug: account_type,
  });

/** What the history will tell of the gift, should the reply be lost. */
type Expected = {
  account: string;
  recipient: string;
  amounts: (Money | number)[];
  /** Absent for a gift out of a balance. */
  option?: CreditOption;
};

function giftAction(
  { account, recipient, amounts, option }: Expected,
  path: string,
  body: object,
): MoneyAction<Gift> {
  const byTrace = historySearch({ kind: 'gift', account, recipient }, amounts, giftOfEntry);
  return {
    subject: `gift/${byTrace.trace.place}/${byTrace.trace.amounts}`,
    ensureAsShown: async () => option && ensurePriceAsShown(option, account),
    async send({ signal }) {
      const { data } = await SavoraAPI().post<GroupGiftReply>(path, body, { signal });
      return toGift(data.credit_gift);
    },
    byTrace,
  };
}

/** Without the account's name a gift whose reply is lost couldn't be found again. */
const unknownAccount = () =>
  new SavoraError('A gift could not be created at this time, please try again later');

/** Gives a part of the balance at a group away. */
export function groupGift(
  accountId: number,
  name: string,
  message: string,
  amount: Money | number,
) {
  const account = Object.values(store.getState().wallet.accounts).find(
    ({ id }) => id === accountId,
  );
  if (!account) throw unknownAccount();
  const expected = { account: account.type, recipient: name, amounts: [amount] };
  return giftAction(expected, '/api/v2/credit_gifts.json', {
    credit_gift: { source_credit_id: accountId, name, amount: money(amount).value, message },
  } satisfies GroupGiftBody);
}

/** Buys one of a group's credit options as a gift, with a saved card. */
export function groupGiftPurchase(
  cardId: number,
  groupId: number,
  optionId: number,
  name: string,
  message: string,
) {
  const group = store.getState().brands.groups[groupId];
  if (!group) throw unknownAccount();
  const option = group.creditOptions.find(({ id }) => id === optionId);
  const amounts = option ? amountsOf(option) : [];
  const expected = { account: group.groupSlug, recipient: name, amounts, option };
  return giftAction(expected, '/api/v5/current_user/gifts', {
    gift_purchase: {
      stripe_source_id: cardId,
      gift_card_option_id: optionId,
      project_id: groupId,
      name,
      message,
    },
  } satisfies GroupGiftPurchaseBody);
}
