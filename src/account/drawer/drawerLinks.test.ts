import { afterEach, expect, test } from 'vitest';
import { setFeaturesCache } from '@/store/featuresSlice';
import { store } from '@/store/store';
import { Target, type TargetName } from '@/store/target';
import { historyTarget, inMenuOrder, shouldHideRoute } from './drawerLinks';

afterEach(Target.reloadTarget);

const routes = [
  'Home',
  'DeleteAccount',
  'PaymentMethods',
  'PartnerRecommend',
  'Referrals',
  'Policy',
];

const allOn = {
  enable_policy_side_nav: true,
  enable_payment_methods_side_nav: true,
  enable_partner_recommend_side_nav: true,
};

test.each<[string, TargetName, Record<string, boolean>, boolean | undefined, string[]]>([
  ['no flags', 'savora', {}, true, ['Referrals']],
  ['a referral flag that says nothing', 'savora', {}, undefined, ['Referrals']],
  ['all flags', 'savora', allOn, true, routes.slice(2)],
  ['all flags, but no referrals', 'savora', allOn, false, ['PaymentMethods', 'Policy']],
  ['Vyn', 'vyn', {}, false, ['PaymentMethods']],
  ['Vyn, told otherwise', 'vyn', { enable_payment_methods_side_nav: false }, false, []],
])('the routes of the menu: %s', (_, edition, flags, referrals, shown) => {
  Target.current = edition;
  store.dispatch(
    setFeaturesCache(Object.entries(flags).map(([slug, active]) => ({ slug, name: slug, active }))),
  );
  const features = { referrals: { active: referrals } };
  expect(routes.filter((route) => !shouldHideRoute(route, features))).toEqual(shown);
});

test('links with a label of their own lead the menu, as they were given', () => {
  const labels = ['Payment Methods', 'Support', 'Settings', 'Policies', 'History', 'Wallet'];
  expect(inMenuOrder(labels.map((label) => ({ label }))).map(({ label }) => label)).toEqual([
    'Payment Methods',
    'Policies',
    'Wallet',
    'History',
    'Support',
    'Settings',
  ]);
});

test.each<[TargetName, boolean, object]>([
  ['savora', false, { screen: 'History', params: { isSettingsMode: true } }],
  ['tolvo', true, { screen: 'History', params: { isSettingsMode: true } }],
  ['tolvo', false, { screen: 'History', params: { isSettingsMode: false } }],
  ['vyn', true, { screen: '_Tabs', params: { screen: 'History' } }],
])('the history in %s, with gifting %s', (edition, active, target) => {
  Target.current = edition;
  expect(historyTarget({ gifting: { active }, offers: { active: true } })).toMatchObject(target);
});
