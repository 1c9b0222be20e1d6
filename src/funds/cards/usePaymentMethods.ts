import { useMemo } from 'react';
import { useLoading } from '@/core/hooks/useLoading';
import { useSelector } from '@/domain/selectors';
import type { PaymentMethod } from '@/store/records/user';
import { nativePayEntry, useIsNativePaySupported } from '../nativePay/nativePaySupport';
import {
  addCreditCard,
  removeCreditCard,
  setDefaultCard,
  setNativeMethodAsDefault,
  updateCard,
} from './cardChanges';
import { parseError } from './cardErrors';
import { fetchAllCreditCards } from './savedCards';

/** The saved cards, and the phone's own wallet where it has one. */
function useAvailableCards(): PaymentMethod[] {
  const stored = useSelector(({ user }) => user.paymentMethods);
  const isSupported = useIsNativePaySupported();
  // A card selector chooses anew whenever it is handed another list.
  return useMemo(() => {
    const cards = [...(stored ?? [])];
    const lacksWallet = isSupported && !cards.some(({ type }) => type === 'Native');
    return lacksWallet ? [...cards, nativePayEntry(cards.length === 0)] : cards;
  }, [stored, isSupported]);
}

export const useWereCardsRead = () => useSelector(({ user }) => user.wereCardsRead === true);

/** The member's ways to pay, and all that a screen can do with them. */
export function usePaymentMethods() {
  const [loading, whileLoading] = useLoading();
  const shown =
    <Args extends unknown[], Result>(change: (...args: Args) => Promise<Result>) =>
    (...args: Args) =>
      whileLoading(() => change(...args));
  return {
    loading,
    parseError: shown(parseError),
    updateCard: shown(updateCard),
    availableCards: useAvailableCards(),
    setNativeMethodAsDefault,
    addCreditCard: shown(addCreditCard),
    setDefaultCard,
    removeCreditCard: shown(removeCreditCard),
    fetchAllCreditCards,
  };
}
