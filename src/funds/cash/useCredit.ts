import { useEffect, useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { recordEvent } from '@/core/events/record';
import { useSelector } from '@/domain/selectors';
import type { CreditOption } from '@/store/records/cash';
import type { RawBrandGroup } from '@/store/records/catalog';
import { groupCreditPurchase } from '../purchase/creditPurchases';
import { chosenOption, type PurchaseSteps } from '../purchase/purchaseByCard';
import { usePurchase } from '../purchase/usePurchase';
import { moveMoney } from '../runner/moveMoney';
import { asListed } from './cashOffers';

type CreditChoices = {
  /** Nothing can be bought without it. */
  group: Pick<RawBrandGroup, 'id' | 'groupSlug' | 'creditOptions'> | undefined;
  selectedOption?: CreditOption;
  /** In place of the group's own. */
  options?: CreditOption[];
};

const none: CreditOption[] = [];

/**
 * The credit that one restaurant group sells, and a page's choices among it. A purchase that gives
 * nothing has stopped short or was dropped: there is nothing to show then.
 */
export function useCredit({ group, selectedOption, options: given }: CreditChoices) {
  // A link may have given the group other credit than is on general sale.
  const listed = given ?? group?.creditOptions ?? none;
  const onSale = useSelector(({ brands }) => group && brands.groups[group.id]?.creditOptions);
  const options = listed.map((one) => asListed(one, onSale ?? none));
  const [pressed, setOption] = useState(selectedOption);
  const option = asListed(pressed, options);
  const { paymentMethod, setPaymentMethod, purchase, lock } = usePurchase(option);

  useEffect(() => {
    if (pressed) recordEvent('earn_credit_selected', pressed);
  }, [pressed]);

  async function purchaseCreditOption(card = paymentMethod, steps?: PurchaseSteps) {
    if (!group) throw new SavoraError('No restaurant was selected');
    const chosen = chosenOption(option);
    try {
      const isBought = await purchase({
        ...steps,
        card,
        option: chosen,
        keepsCardOnWrongZip: true,
        refreshes: true,
        buy: ({ id }, page) => moveMoney(groupCreditPurchase(group.groupSlug, chosen, id), page),
      });
      const usedNativePay = paymentMethod?.type === 'Native';
      if (isBought) recordEvent('earn_credit_option_success', { ...chosen, usedNativePay });
      return isBought;
    } catch (error) {
      recordEvent('earn_credit_option_error', chosen);
      throw error;
    }
  }

  return {
    loading: lock.isBusy,
    /** A purchase is under way or has been made: the page takes no other. */
    isLocked: lock.isTaken,
    purchaseCreditOption,
    /** For what else is paid with the chosen card, such as a gift. */
    purchase,
    option,
    setOption,
    options,
    paymentMethod,
    setPaymentMethod,
    isOnSale: options.some(({ previousCreditAmount }) => previousCreditAmount !== null),
  };
}
