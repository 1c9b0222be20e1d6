import type { ComponentType } from 'react';
import type { DrawerRoutes } from '@/shell/routes';
import { type Features, getInlineFlag } from '@/store/features';
import { Target } from '@/store/target';
import type { IconProps } from '@/ui/icons/drawing';

export type DrawerLink = { label: string; icon?: ComponentType<IconProps>; onPress: () => void };

type Flags<Name extends keyof Features> = Record<Name, { active?: boolean }>;

const hiddenRoutes = [
  'UserProfile',
  'AccountOverview',
  'DeleteAccount',
  'Home',
  'DietaryRestrictions',
  'DinePreferences',
];

const referralRoutes = ['Referrals', 'PartnerRecommend'];

/** These count for the members of every country. */
const sideNavFlags: Record<string, string> = {
  Policy: 'enable_policy_side_nav',
  PaymentMethods: 'enable_payment_methods_side_nav',
  PartnerRecommend: 'enable_partner_recommend_side_nav',
};

export function shouldHideRoute(route: string, { referrals }: Flags<'referrals'>): boolean {
  if (hiddenRoutes.includes(route)) return true;
  if (referrals.active === false && referralRoutes.includes(route)) return true;
  const slug = sideNavFlags[route];
  const isOnByDefault = Target.current === 'vyn' && route === 'PaymentMethods';
  return slug !== undefined && !getInlineFlag(slug, isOnByDefault).active;
}

const labelOrder = [
  'How to pay with Savora',
  'Referrals',
  'Wallet',
  'History',
  'About Savora',
  'Support',
  'Settings',
];

/** Links with any other label come first, as they were given. */
export const inMenuOrder = <Link extends { label: string }>(links: Link[]) =>
  [...links].sort((a, b) => labelOrder.indexOf(a.label) - labelOrder.indexOf(b.label));

/** Where the history stands within "Home": Vyn has a tab for it. */
export function historyTarget({
  gifting,
  offers,
}: Flags<'gifting' | 'offers'>): DrawerRoutes['Home'] {
  if (Target.current === 'vyn')
    return { screen: '_Tabs', params: { screen: 'History', params: {} } };
  const isSettingsMode = Boolean(gifting.active && offers.active) || Target.current === 'savora';
  return { screen: 'History', params: { isSettingsMode }, initial: false };
}
