import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { isUnanswered } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useLatest } from '@/core/hooks/useLatest';
import { sessionGuard } from '@/core/session';
import { startHeartbeat } from '@/domain/heartbeat';
import { selectCashBalance } from '@/domain/selectors';
import { selectValidOffers } from '@/domain/wallet/offerSelectors';
import { selectWalletGroups } from '@/domain/wallet/walletSelectors';
import { useCreditBackHistory } from '@/funds/cash/creditBackQuery';
import { showClaimToast } from '@/funds/offers/claimToast';
import { deferredCode } from '@/gifting/deferredCode';
import { type RootState, store } from '@/store/store';
import type { OnboardingPageProps } from '../onboardingPages';

const SHORTEST_CODE = 5;

/** The onboarding ends with another pass, so this one may be given up. */
const WALLET_LIMIT = 15_000;

/**
 * Claims the code in the field and moves on. A failure shows nothing here: the code stays in the
 * field and so reaches the gifting tab, which tries again and tells what is wrong.
 */
export function useCodeSubmit({
  auth,
  allowToClaim,
  goToPage,
  goToNext,
}: OnboardingPageProps<'GiftInput'>) {
  const field = auth.giftCode;
  const creditBack = useLatest(useCreditBackHistory().balance);
  const isRunning = useRef(false);
  const [loading, setLoading] = useState(false);

  async function claim(code: string) {
    const isCurrent = sessionGuard();
    try {
      const kind = await auth.redeemGift(code, allowToClaim);
      field.onChangeValue('');
      if (kind === 'offer' && isCurrent()) showClaimToast();
      await SavoraAPI()
        .withTimeout(startHeartbeat(), WALLET_LIMIT)
        .catch(() => {});
      return kind;
    } catch (failure) {
      // Most likely it is the code of the offer that came with the sign-up.
      const isWelcomed =
        !allowToClaim && creditBack.current.value === 0 && holdsOnlyOffers(store.getState());
      if (!isUnanswered(failure) && isWelcomed) {
        field.onChangeValue('');
        deferredCode.settle(code);
      }
      return undefined;
    }
  }

  async function onNext() {
    Keyboard.dismiss();
    if (isRunning.current) return;
    isRunning.current = true;
    const code = field.valueRef.current;
    const isSent = code.length >= SHORTEST_CODE;
    setLoading(isSent);
    const isOffer = isSent && (await claim(code)) === 'offer';
    isRunning.current = false;
    setLoading(false);
    if (isOffer || hasBalance(store.getState()))
      goToPage('AccountReveal', { showAdditionalGiftButton: !isOffer });
    else goToNext();
  }

  return { loading, onNext };
}

const hasBalance = (state: RootState) =>
  selectCashBalance(state) > 0 || selectWalletGroups(state).some(({ balance }) => balance > 0);

const holdsOnlyOffers = (state: RootState) =>
  selectValidOffers(state).length > 0 &&
  selectCashBalance(state) === 0 &&
  selectWalletGroups(state).length === 0;
