import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { isUnanswered } from '@/core/api/errors';
import { sessionGuard } from '@/core/session';
import { useSettings } from '@/domain/storeHooks';
import { showClaimToast } from '@/funds/offers/claimToast';
import { useAlert } from '@/ui/alert/useAlert';
import { useTextInput } from '@/ui/fields/formInput';
import { useModal } from '@/ui/modals/useModal';
import { deferredCode } from '../deferredCode';
import type { UniversalClaimResult } from '../giftClaims';
import { useGifting } from '../giftingApi';

/** The field for a code, and its claim. */
export function useCodeClaim(canClaimOffer: boolean, initialCode?: string) {
  const input = useTextInput(initialCode);
  const { loading, redeemGift, universalClaim } = useGifting();
  const { country } = useSettings();
  const { forceOpenModal } = useModal();
  const { withError } = useAlert();
  const isRunning = useRef(false);

  const claim = async (code: string): Promise<UniversalClaimResult> =>
    canClaimOffer ? universalClaim(code) : { type: 'gift', data: await redeemGift(code) };

  function show(claimed: UniversalClaimResult) {
    if (claimed.type === 'offer') return showClaimToast();
    const gift = claimed.data;
    const isUniversal = gift.account === 'cash' && country !== 'NZL';
    forceOpenModal(isUniversal ? 'UniversalOnboarding' : 'GiftRedeemSuccess', { gift });
  }

  async function onRedeem(code: string): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    Keyboard.dismiss();
    const isCurrent = sessionGuard();
    try {
      const claimed = await claim(code);
      if (isCurrent()) show(claimed);
      // Another code may have come meanwhile.
      if (input.valueRef.current === code) input.onChangeValue('');
    } catch (failure) {
      if (!isCurrent()) return;
      if (!isUnanswered(failure)) deferredCode.settle(code);
      withError(failure);
    } finally {
      isRunning.current = false;
    }
  }

  return { code: input.value, setCode: input.onChangeValue, loading, onRedeem };
}
