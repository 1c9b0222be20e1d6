import { useEffect, useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import type { Payable } from '@/payment/transaction/payable';
import { NO_REWARD, type ReviewChoice, standingChoice } from './reviewChoice';

type PaidBill = Pick<
  Payable,
  'appliedOffer' | 'setOffer' | 'setIgnoreSavings' | 'setIgnoreBalance'
>;

/**
 * The form's choice. The transaction pays by it, and keeps nothing of it when the form goes. A checkout that
 * goes on after a restart has one already: the member makes it anew.
 */
export function useReviewChoice(transaction: PaidBill) {
  const [made, setMade] = useState<ReviewChoice>({});
  const choice = standingChoice(made, transaction);
  const latest = useLatest(transaction);

  function choose(next: ReviewChoice) {
    setMade(next);
    applyChoice(next, transaction);
  }

  const hasLapsed = choice !== made;
  useEffect(() => {
    if (hasLapsed) choose({});
  });
  useEffect(() => () => applyChoice({}, latest.current), [latest]);

  return { choice, choose };
}

function applyChoice({ reward, usesBalance }: ReviewChoice, transaction: PaidBill) {
  const offer = reward === undefined || reward === NO_REWARD ? null : { id: reward };
  transaction.setOffer(offer);
  transaction.setIgnoreSavings(!offer);
  transaction.setIgnoreBalance(!usesBalance);
}
