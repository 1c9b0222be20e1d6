/*
 * Shows the parts that sell and manage a paid membership, fed with two made-up levels. The chosen
 * level is shared state: the selectors and the badge set it, and the first selector and the level
 * block show it. The sales part is wrapped in a dark theme of its own, and the last part in its
 * own navigation container, so that both find the context they need on this page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { OfferLabal } from '@/funds/cash/topUp/optionParts';
import { MembershipNewsTile } from '@/home/newsTiles/offerTiles';
import {
  ExistingSubscriptionLevelSelector,
  SubscriptionLevelBlock,
} from '@/membership/plan/manage/PlanSelector';
import { HowPassWorks } from '@/membership/sales/HowPassWorks';
import { HeaderBadge, HeaderBadgeLabel } from '@/membership/sales/passBanners';
import { RewardsUnlockInfo } from '@/rewards/EmptyRewardsInfo';
import type { SubscriptionLevel } from '@/store/records/cash';
import { darkTheme } from '@/ui/theme';
import { ThemeProvider } from '@/ui/theme/themeProvider';
import { Section } from '../frame';
import { offers } from '../restaurants';

/**
 * Builds a complete record from three values, and derives the texts from the interval: 'month' and
 * 9.99 give "Pay by the month", "monthly" and "$9.99 / month". Adding "ly" suits month and year
 * but not day. The amount is printed as it stands, so 99 becomes "$99" without decimals.
 */
const level = (id: number, interval: string, amountToCharge: number): SubscriptionLevel => ({
  id,
  name: 'Savora Pass',
  title: `Pay by the ${interval}`,
  type: 'paid_membership',
  status: 'active',
  terms: '',
  description: '',
  freeMonthCount: 0,
  billingInterval: interval,
  billingIntervalLabel: `${interval}ly`,
  billingIntervalSingular: interval,
  amountToCharge,
  amountToChargeLabel: `$${amountToCharge} / ${interval}`,
  creditBackPercentage: 0.2,
  creditBackPercentLabel: 20,
  monthlyBonusBalance: 50,
});

const monthly = level(1, 'month', 9.99);
/**
 * Twelve months at 9.99 cost 119.88, and 99 is about 17 percent less, so the badge must be changed
 * along with either price. The ids differ because the selector finds the current level by id.
 */
const levels = [monthly, { ...level(2, 'year', 99), badgeLabel: 'Save 17%' }];

/**
 * An empty list leaves this undefined, and the tile is then left out.
 */
const [offer] = offers;

export function Membership() {
  // Holds the whole level and not just its id, because SubscriptionLevelBlock needs the record.
  // The dark background further down is read from darkTheme directly: useTheme called in this
  // component would give the theme outside the inner provider.
  const [chosen, choose] = useState(monthly);
  return (
    <>
      <Section title="Levels">
        <ExistingSubscriptionLevelSelector value={chosen.id} levels={levels} onChange={choose} />
        <ExistingSubscriptionLevelSelector type="link" levels={levels} onChange={choose} />
        <SubscriptionLevelBlock level={chosen} />
        <HeaderBadge onPress={() => choose(monthly)}>
          <HeaderBadgeLabel>BACK TO MONTHLY</HeaderBadgeLabel>
        </HeaderBadge>
      </Section>
      <ThemeProvider theme="dark">
        <View style={{ backgroundColor: darkTheme.backgroundColor }}>
          <HowPassWorks />
        </View>
      </ThemeProvider>
      <Section title="What leads to it">
        {offer && <MembershipNewsTile offer={offer} />}
        <OfferLabal>Only for members</OfferLabal>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <RewardsUnlockInfo />
        </NavigationContainer>
      </Section>
    </>
  );
}
