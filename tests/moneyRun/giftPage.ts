import { useEffect } from 'react';
import { toCents } from '@/core/money';
import { selectBrandGroup } from '@/domain/selectors';
import { useAccountGift } from '@/gifting/send/form/useAccountGift';
import { useCashGift } from '@/gifting/send/form/useCashGift';
import { store } from '@/store/store';
import { parseCurrencyInput } from '@/ui/fields/currencyInput';
import type { Random } from '../../backend/random';
import type { PlannedGift } from './giftRoad';
import type { MoneyPage } from './road';
import type { RunningApp } from './runningApp';

const CARDS = [1010, 1011];

/** The form of a gift, filled in. */
export function openGiftPage(app: RunningApp, planned: PlannedGift, random: Random): MoneyPage {
  const { account, giftType, recipient, dollars, isByEmail } = planned;
  const group = selectBrandGroup(store.getState(), account);
  const anyCard = () => {
    const chosen = random.pick(CARDS);
    return store.getState().user.paymentMethods?.find(({ id }) => id === chosen);
  };

  let isGone = false;
  const stay = () => {};
  const page = {
    selectedHouseAccount: account,
    initialGiftType: giftType,
    goBack: stay,
    canGoBack: false,
    goToPage: stay,
    closeModal() {
      isGone = true;
    },
  };
  const useGift = group ? () => useAccountGift(page, group) : () => useCashGift(page);
  const { latest, isClosed, close } = app.mount(() => {
    const gift = useGift();
    // biome-ignore lint/correctness/useExhaustiveDependencies: it is filled in once.
    useEffect(() => {
      gift.change({ recipient, amount: parseCurrencyInput(dollars) });
      if (isByEmail)
        gift.change({
          deliveryType: 'email',
          email: 'sam@savora.example',
          date: new Date(Date.now() + 48 * 3_600_000),
        });
      gift.chooseOption(gift.options[0]);
      gift.chooseCard(anyCard());
    }, []);
    return gift;
  }, 'SendGift');

  return {
    shown() {
      const { draft, option, card } = latest();
      if (giftType === 'existing')
        return { balance: toCents(draft.amount.value ?? 0), card: 0, cardId: undefined };
      // A group's bonus goes to the giver's own balance.
      const balance = group && option ? -toCents(option.bonusAmount) : 0;
      return { balance, card: toCents(option?.payAmount ?? 0), cardId: card?.id };
    },
    press: () => latest().submit(),
    changeMind(random) {
      const { card, chooseCard, change } = latest();
      if (!card || random.chance(0.3)) chooseCard(anyCard());
      if (random.chance(0.3)) change({ message: 'Enjoy!' });
    },
    isGone: () => isGone || isClosed(),
    isClosed,
    isFree: () => !latest().isLocked,
    close,
  };
}
