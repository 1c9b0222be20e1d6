import { useAuth } from '@/auth/useAuth';
import { useGifting } from '@/gifting/giftingApi';

export type OnboardingAuth = ReturnType<typeof useOnboardingAuth>;

/** The member's form, with the claim of a code. */
export function useOnboardingAuth(giftCode?: string) {
  const gifting = useGifting();
  return {
    ...useAuth({ giftCode }),
    isClaiming: gifting.loading,
    /** A universal claim takes an offer's code too. Tells which of the two it was. */
    async redeemGift(code: string, isUniversal = false): Promise<'offer' | 'gift'> {
      if (isUniversal) return (await gifting.universalClaim(code)).type;
      await gifting.redeemGift(code);
      return 'gift';
    },
  };
}
