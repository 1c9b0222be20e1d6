import { currentTime } from '@/core/clock';
import type { Gift } from '@/funds/cash/gift';
import { useCash } from '@/funds/cash/useCash';
import type { PurchaseSteps } from '@/funds/purchase/purchaseByCard';
import { deliverGift, SCHEDULING_ISSUE } from '@/gifting/delivery/deliverGift';
import { useActiveGiftingCampaign } from '@/gifting/promoTiles';
import { isCashGiftComplete, laterDay } from './giftDraft';
import { type Ending, type GiftFormProps, useGiftMaking } from './useGiftMaking';

/** An e-mail for today is sent by the modal that shows the code. */
async function deliver(gift: Gift): Promise<Ending> {
  if (!gift.email || !gift.dateScheduled || (await deliverGift(gift))) return { shown: gift };
  return { shown: { ...gift, deliveryType: 'other' }, alert: SCHEDULING_ISSUE };
}

export type CashGift = ReturnType<typeof useCashGift>;

/** The form of a gift that counts at the whole network. */
export function useCashGift(page: GiftFormProps) {
  const cash = useCash();
  const campaignName = useActiveGiftingCampaign() || 'none';
  const making = useGiftMaking(page, cash);
  const { draft, giftType, option, card } = making;
  const { balance } = cash;

  function create(steps: PurchaseSteps) {
    const { recipient, message, deliveryType, amount } = draft;
    const email = deliveryType === 'email' ? draft.email : undefined;
    const delivery = [deliveryType, email, laterDay(draft.date, currentTime())] as const;
    if (giftType === 'existing')
      return cash.sendCashGift(recipient, message, amount.value ?? 0, ...delivery);
    const keepsBonus = draft.bonusDestination === 'self';
    return cash.purchaseCashGift(recipient, message, ...delivery, keepsBonus, campaignName, steps);
  }

  return {
    ...making,
    group: cash.group,
    balance,
    options: cash.giftOptions,
    loadOptions: cash.refresh,
    campaignName,
    isComplete: isCashGiftComplete(draft, giftType === 'existing' ? { balance } : { option, card }),
    submit: () => making.make({ create, deliver }),
  };
}
