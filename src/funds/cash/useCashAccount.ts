import { useMemo } from 'react';
import { advertisedLocationsCount } from '@/domain/labels';
import { selectSettings, useSelector } from '@/domain/selectors';
import { refreshCash } from '@/domain/wallet/cashCache';
import { rateLabel, useCashRates } from '@/domain/wallet/creditBack';
import { useFeature } from '@/store/features';
import type { ActiveSubscriptionLevel, CreditOption } from '@/store/records/cash';
import { CASH_BRANDING } from './cashBranding';
import { asListed, levelsOnOffer, optionsOnOffer } from './cashOffers';

/** The cash balance in the shape of a restaurant group. */
export type CashGroup = ReturnType<typeof useCashAccount>['group'];

const none: CreditOption[] = [];

/** What a bill on the card earns at best. Nothing with a plan that has run out or wasn't paid. */
function maxCreditBackLabel(isVariable: boolean, plan?: ActiveSubscriptionLevel) {
  if (plan?.isValid === false) return undefined;
  return rateLabel(isVariable, plan?.creditBackPercentLabel ?? 25);
}

/**
 * The cash balance and the plan, and what is on sale for them. Buying is for `useCash`. Options that are given
 * are offered as they are: the member has pressed one of them.
 */
export function useCashAccount(given?: CreditOption[]) {
  const cash = useSelector((state) => state.cash);
  const { balance, subscriptionLevels, activeSubscriptionLevel: plan } = cash;
  const country = useSelector((state) => selectSettings(state).country);
  const locationsLength = useSelector(advertisedLocationsCount);
  const { membershipUpsell } = useFeature();
  const { variableRateSupported, currentPlan } = useCashRates();

  // Screens hand these to lists and effects, which start over with each new one.
  const onSale = cash.creditOptions;
  const options = useMemo(
    () => given?.map((one) => asListed(one, onSale)) ?? optionsOnOffer(onSale, plan),
    [given, onSale, plan],
  );
  const levels = useMemo(() => levelsOnOffer(subscriptionLevels, plan), [subscriptionLevels, plan]);
  const group = useMemo(
    () => ({
      name: 'Savora Cash',
      creditOptions: options,
      balance,
      locationsLength,
      accountTypes: ['cash'],
      header: CASH_BRANDING.header,
      logo: CASH_BRANDING.logo,
    }),
    [options, balance, locationsLength],
  );

  return {
    ...levels,
    group,
    refresh: refreshCash,
    variableRateSupported,
    maxCreditBackLabel: maxCreditBackLabel(variableRateSupported, plan),
    passActive: balance > 0,
    passSupported: country === 'US',
    promoteSubscriptions: membershipUpsell.active || plan?.isPaid === true,
    balance,
    currentPlan,
    subscriptionLevels,
    welcomeLevel: cash.welcomeLevel,
    options,
    giftOptions: given ?? cash.giftOptions ?? none,
    onboardingOptions: cash.onboardingCreditOptions,
    highestOption: options.at(-1),
  };
}
