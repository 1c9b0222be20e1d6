import { useEffect, useMemo } from 'react';
import { formatDateMMDDYY } from '@/core/dates';
import { useUser } from '@/domain/member/useUser';
import { getAllLocations, getBrands, getLocations } from '@/domain/storeHooks';
import { CASH_BRANDING } from '@/funds/cash/cashBranding';
import { useClaimOffer } from '@/funds/offers/useClaimOffer';
import { useFeature } from '@/store/features';
import type { Offer } from '@/store/records/wallet';
import { useBranding } from '@/ui/enterprises/appConfig';
import { expiryOf, needsManualClaim } from '../offerFacts';
import { offerLocations } from './eligibleLocations';
import { OfferDetailView } from './OfferDetailView';
import { howItWorks, offerTerms } from './offerTerms';
import type { RewardPageProps } from './rewardDetailPages';
import { Paragraph, Section } from './sections';

export function OfferDetailPage({ offer, claimed, ...page }: RewardPageProps & { offer: Offer }) {
  const { appName } = useBranding();
  const { challenges } = useFeature();
  const isVerified = useUser()?.isVerified ?? false;
  const { claim, showClaimToast } = useClaimOffer();
  const [brand] = getBrands(offer.brandSlugs);
  const named = getLocations(offer.eligibleLocations);
  const all = getAllLocations({ filterLoyalty: true });
  const locations = useMemo(() => offerLocations(offer, { named, all }), [offer, named, all]);

  useEffect(() => {
    if (claimed) showClaimToast();
  }, [claimed, showClaimToast]);

  async function claimAndClose() {
    await claim(offer.code);
    page.closeModal();
  }

  const manualClaimRequired = needsManualClaim(offer);
  const expiry = expiryOf(offer);
  const setting = { appName, isVerified, hasChallenges: challenges.active };
  const done = claimed ? { label: 'Done', onPress: () => page.closeModal() } : undefined;
  return (
    <OfferDetailView
      page={page}
      picture={brand?.header}
      logo={brand?.logo.dark ?? CASH_BRANDING.logo.dark}
      summary={{
        info: offer.name,
        balance: offer.amount,
        minimumSpend: offer.minimumSpend,
        mustVerifyEmail: offer.requiresEmailVerification && !isVerified,
        headline: offer.details,
        expiryLabel:
          expiry && `${manualClaimRequired ? 'Claim by' : 'Ends'} ${formatDateMMDDYY(expiry)}`,
        limitedDayLabel: offer.shoulderHours
          ? offer.redeemableDetailsShort
          : offer.redeemableDetails,
      }}
      brand={brand}
      locations={locations}
      expandLocations={!offer.isPassOffer}
      terms={offerTerms(offer, setting)}
      action={manualClaimRequired ? { label: 'Claim Offer', onPress: claimAndClose } : done}
    >
      <Section title="How it works">
        <Paragraph>{howItWorks(offer, setting)}</Paragraph>
      </Section>
    </OfferDetailView>
  );
}
