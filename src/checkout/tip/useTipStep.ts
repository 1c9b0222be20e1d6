import { useEffect, useRef, useState } from 'react';
import { Keyboard, type ScrollView } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import { money } from '@/core/money';
import { useSubscriptionMarketing } from '@/membership/plan/subscriptionMarketing';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { ask } from '@/ui/alert/ask';
import { useFreshBill } from '../useFreshBill';
import type { TipSelectorHandle } from './selector/TipSelector';
import { judgeTipStep, onlyServerOf, tipQuestion } from './tipStep';

type FlowRules = {
  /** With fewer, the member isn't asked who gets the tip. */
  leastServers: number;
  /** Else only a bill that was split is read again when the page goes. */
  alwaysReloadsOnLeaving?: boolean;
  /** The member wants to look at a large tip again. */
  onReviewTip?: () => void;
};

/** All that the two tip pages do alike. */
export function useTipStep(page: PayPageProps, flow: FlowRules) {
  const { transaction, isActive, goToNext, goToPage } = page;
  const { ticket, autoGratuity, updateAutoGratuity } = transaction;
  const { log } = useTracking();
  const { requestOverspendUpsellPrompt } = useSubscriptionMarketing();
  const scroll = useRef<ScrollView>(null);
  const selector = useRef<TipSelectorHandle>(null);
  const [wasReminded, setReminded] = useState(false);
  const step = judgeTipStep(transaction, flow.leastServers);

  useFreshBill(page);
  useChoicesOfThisVisit(transaction, flow.alwaysReloadsOnLeaving);

  useEffect(() => {
    if (isActive) log('visit_gratuity_screen');
  }, [isActive, log]);

  async function confirmTip(body: string) {
    const answer = await ask({
      title: 'Tip Confirmation',
      body,
      status: 'error',
      actions: [
        { text: 'Review', style: 'destructive', answer: 'review' },
        { text: 'Continue', style: 'normal', answer: 'continue' },
      ],
    });
    if (answer === 'continue') goToNext();
    if (answer === 'review') flow.onReviewTip?.();
  }

  function continueWithTip() {
    log('click_review_transaction');
    const question = tipQuestion(transaction);
    if (step.lacksServiceCharge) {
      setReminded(true);
      selector.current?.showAutoGratReminder();
    } else if (question) {
      confirmTip(question);
    } else {
      if (transaction.isOverspending && transaction.passSupported)
        requestOverspendUpsellPrompt(transaction);
      goToNext();
    }
  }

  return {
    scroll,
    selector,
    asksForServer: step.asksForServer,
    showsButton: isActive && step.isComplete && !(wasReminded && step.lacksServiceCharge),
    continueWithTip,
    scrollToTop: () => scroll.current?.scrollTo({ y: 0, animated: true }),

    viewBill() {
      Keyboard.dismiss();
      goToPage('TicketPreview', { goBackOnContinue: true });
    },

    selectorProps: {
      ref: selector,
      autoScrollRef: scroll,
      tipAmount: transaction.tipAmount,
      tipShare: transaction.tipShare,
      minTipAmount: step.minTipAmount,
      onChangeText: transaction.setTipAmount,
      autoGratuityConfig: transaction.autoGratuityConfig,
      isTippingDisabled: !transaction.isTipEnabled,
      isIntegratedLocation: ticket?.isPOSEnabled,
      toggleServiceCharge(displayCharge: boolean) {
        if (autoGratuity) updateAutoGratuity({ ...autoGratuity, displayCharge });
      },
      onChangeServiceCharge(dollars: number) {
        const amount = money(dollars);
        if (autoGratuity) updateAutoGratuity({ ...autoGratuity, total: amount, amount });
      },
    },
  };
}

/** What the member chose here and on the pages after it goes when this page does. */
function useChoicesOfThisVisit(transaction: CheckoutTransaction, alwaysReloads = false) {
  const latest = useLatest(transaction);
  useEffect(() => {
    const server = onlyServerOf(latest.current);
    if (server) latest.current.setEmployee(server);
    return () => {
      const checkout = latest.current;
      checkout.resetOffers();
      checkout.setEmployee();
      checkout.setTipAmount();
      checkout.setPaymentMethod();
      if (alwaysReloads || checkout.partialContribution !== undefined)
        checkout.changeContribution(undefined);
    };
  }, [latest, alwaysReloads]);
}
