import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { getBrands } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import type { Offer } from '@/store/records/wallet';
import { Target } from '@/store/target';
import { useTheme } from '@/ui/theme';
import { SubText } from '@/ui/typography';
import { logoBox, NewsTile } from '../news/NewsTile';
import { StarInCircle, SubscriptionBadge } from './logos';
import { expiryLine, singleRewardTexts } from './offerTexts';

export function SingleRewardNewsTile({ offer }: { offer: Offer }) {
  const { title, description, days, note } = singleRewardTexts(offer, useCashRates().currentPlan);
  const { brandSlugs } = offer;
  const [brand] = getBrands(brandSlugs && brandSlugs.length > 1 ? brandSlugs : undefined);
  return (
    <NewsTile
      title={title}
      description={description}
      secondarySubtext={days ? <LimitedDayPill>{days}</LimitedDayPill> : note}
      logo={brand ? brand.logo : <StarInCircle {...logoBox} />}
    />
  );
}

export const MultipleRewardsNewsTile = ({ numOffers }: { numOffers: number }) => (
  <NewsTile
    title="USE YOUR REWARD"
    description={`You have ${numOffers} Rewards!`}
    secondarySubtext={
      Target.current === 'tolvo'
        ? 'Tap to review your Rewards'
        : 'Tap to review your Rewards and Challenges'
    }
    logo={<StarInCircle {...logoBox} />}
  />
);

export const MembershipNewsTile = ({ offer }: { offer: Offer }) => (
  <NewsTile
    title={offer.name.toUpperCase()}
    description={`${formatCurrency(offer.amount, false)} towards your next ${formatCurrency(offer.minimumSpend, false)}+ visit`}
    secondarySubtext={offer.expiresAt && expiryLine(offer.expiresAt)}
    logo={<SubscriptionBadge {...logoBox} />}
  />
);

export const LimitedDayPill = ({ children }: { children: string }) => (
  <View style={[styles.pill, { backgroundColor: useTheme().accentColor }]}>
    <SubText color="accentTextColor" numberOfLines={2}>
      {/* On a narrow phone it takes two lines, and no hour is parted from its half of the day. */}
      {children.replace(/ (?=[AP]M\b)/g, '\u00a0')}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: 5,
    paddingTop: 5,
    paddingHorizontal: 12,
    paddingBottom: 4,
    borderRadius: 13,
  },
});
