import { useMemo } from 'react';
import {
  getAllLocations,
  getBrand,
  getBrandGroup,
  getLocations,
  getWalletBrands,
} from '@/domain/storeHooks';
import type { Reward } from '@/funds/offers/reward';
import { ChallengeProgress } from '@/rewards/challenges/ChallengeProgress';
import { challengeEndLabel } from '@/rewards/challenges/challengeFacts';
import { Seperator } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { challengeLocations, ineligibleBrands } from './eligibleLocations';
import { OfferDetailView } from './OfferDetailView';
import type { RewardPageProps } from './rewardDetailPages';
import { Paragraph, Section } from './sections';

/** A challenge's page. */
export function RewardDetailPage({ reward, ...page }: RewardPageProps & { reward: Reward }) {
  const { type } = useTheme();
  const brand = getBrand(reward.brandSlug);
  const group = getBrandGroup(reward.groupId || brand?.groupId);
  const named = getLocations(reward.eligibleLocations);
  const all = getAllLocations();
  const locations = useMemo(
    () => challengeLocations(reward, { named, all, brand, group }),
    [reward, named, all, brand, group],
  );
  const ineligible = ineligibleBrands(getWalletBrands()).map(({ name }) => name);

  return (
    <OfferDetailView
      page={page}
      picture={reward.backgroundImage ?? brand?.header ?? group?.header}
      logo={brand?.logo.dark ?? group?.logo.dark}
      summary={{
        title: reward.title,
        headline: reward.headline,
        expiryLabel: challengeEndLabel(reward),
      }}
      brand={brand}
      group={group}
      locations={locations}
      terms={[
        ...(reward.details?.split('\n') ?? []),
        ineligible.length > 0 && (
          <Paragraph key="ineligible" color={type === 'light' ? 'red' : 'accentColor'}>
            This Challenge is not eligible for use or completion at {ineligible.join(', ')}.
          </Paragraph>
        ),
      ]}
    >
      {reward.progressLabel ? (
        <>
          <Section title="Progress">
            <Paragraph>{reward.progressLabel}</Paragraph>
            <ChallengeProgress reward={reward} />
          </Section>
          <Seperator mt={20} mh={spacing.screenPadding} />
        </>
      ) : null}
    </OfferDetailView>
  );
}
