import { useEffect } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useRefState } from '@/core/hooks/useRefState';
import { useMoneyLock } from '@/funds/runner/useMoneyLock';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { useAlert } from '@/ui/alert/useAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import type { PaymentMode } from '../openTabService';
import { OpenTabReviewForm } from './OpenTabReviewForm';
import { tabCardOf } from './tabChoices';
import { useOpenTab } from './useOpenTab';

/** Opens a tab on a card, or gives a declined tab another card. */
export function OpenTab({ transaction, updateCardForTab, setPageTitle, closeModal }: PayPageProps) {
  const { openTab, updateTabCard } = useOpenTab();
  const { withError } = useAlert();
  const card = tabCardOf(transaction);
  const lock = useMoneyLock(card?.id, transaction.tabLock);
  const [mode, setMode, latestMode] = useRefState<PaymentMode | undefined>(undefined);
  const isUpdateMode = updateCardForTab !== undefined;

  useEffect(() => {
    if (isUpdateMode) setPageTitle('Update Payment Method');
  }, [isUpdateMode, setPageTitle]);

  const { location } = transaction;
  if (!location) return null;

  const send = () =>
    lock.hold(async (page) => {
      if (!card)
        return void withError(new SavoraError('Please add a payment method to open a tab'));
      const isDone = updateCardForTab
        ? await updateTabCard(updateCardForTab.transactionId, card.id)
        : await openTab(
            {
              locationId: location.id,
              stripeSourceId: card.id,
              paymentMode: latestMode.current,
            },
            page,
          );
      if (isDone) closeModal();
      return isDone || undefined;
    });

  return (
    <>
      <OpenTabReviewForm
        transaction={transaction}
        location={location}
        isUpdateMode={isUpdateMode}
        onModeChange={setMode}
      />
      <KeyboardAvoidButton
        label={isUpdateMode ? 'Update Payment Method' : 'Open Tab'}
        visible={card !== undefined && (isUpdateMode || mode !== undefined)}
        loading={lock.isBusy}
        onPress={send}
      />
    </>
  );
}
