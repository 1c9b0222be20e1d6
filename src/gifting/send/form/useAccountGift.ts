import { SavoraError } from '@/core/api/errors';
import type { BrandGroup } from '@/domain/entities';
import { useWalletAccounts } from '@/domain/storeHooks';
import type { Gift } from '@/funds/cash/gift';
import { useCredit } from '@/funds/cash/useCredit';
import { chosenOption, type PurchaseSteps } from '@/funds/purchase/purchaseByCard';
import { sendBrandedGift } from '@/gifting/delivery/deliverGift';
import { useGifting } from '@/gifting/giftingApi';
import { isAccountGiftComplete } from './giftDraft';
import { type Ending, type GiftFormProps, useGiftMaking } from './useGiftMaking';

/** The form of a gift that counts at one restaurant group. */
export function useAccountGift(page: GiftFormProps, group: BrandGroup) {
  const account = useWalletAccounts().find(({ type }) => type === page.selectedHouseAccount);
  const credit = useCredit({ group });
  const { createGift, purchaseGift } = useGifting();
  const making = useGiftMaking(page, { ...credit, balance: group.balance });
  const { draft, giftType, option, card } = making;
  const { recipient, message, amount, email, date } = draft;

  async function create(steps: PurchaseSteps) {
    if (giftType === 'existing')
      return account && createGift(account.id, recipient, message, amount.value ?? 0);
    const { id } = chosenOption(option);
    return credit.purchase({
      ...steps,
      option,
      buy: (charged) => purchaseGift(charged.id, group.id, id, recipient, message),
    });
  }

  async function deliver(gift: Gift): Promise<Ending> {
    if (draft.deliveryType !== 'email') return { shown: gift };
    if (await sendBrandedGift(email, gift, date)) {
      const body = `We have scheduled your gift to send to ${email}`;
      return { alert: { title: 'Gift Schedule', body, status: 'success' } };
    }
    const error = new SavoraError('We could not send gift, please share using a different method');
    return { shown: gift, alert: { title: error.title, body: error.message, status: 'error' } };
  }

  const funding = giftType === 'existing' ? { balance: account?.balance ?? 0 } : { option, card };
  return {
    ...making,
    account,
    options: credit.options,
    isComplete: isAccountGiftComplete(draft, funding),
    submit: () => making.make({ create, deliver }),
  };
}
