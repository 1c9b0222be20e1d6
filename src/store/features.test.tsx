import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import eventLogger from '@/core/events/EventLogger';
import { type Features, getInlineFlag, useFeature } from './features';
import { createMockFeatureFlags, MOCK_USER } from './mockFeatures';
import { setupStore, store, syncStore } from './store';
import { Target, type TargetName } from './target';

const appStore = store;
afterEach(() => {
  syncStore(appStore);
  Target.current = 'savora';
});

/** What screens and other code see of the server's flags. */
function see(flags: Record<string, boolean | string>, user = MOCK_USER) {
  syncStore(setupStore({ user, features: createMockFeatureFlags(flags) }));
  const seen: Features[] = [];
  renderToStaticMarkup(
    <Provider store={store}>
      <Screen seen={seen} />
    </Provider>,
  );
  return seen[0] as Features;
}

function Screen({ seen }: { seen: Features[] }) {
  seen.push(useFeature());
  return null;
}

test.each<[string, boolean | string, boolean, boolean]>([
  ['on without a side', true, true, false],
  ['on with the side asked for', 'treatment', true, true],
  ['on with another side', 'control', false, false],
  ['off', false, false, false],
])('an experiment that is %s', (_, value, onScreens, elsewhere) => {
  const features = see({ enable_new_checkout_flow: value });
  expect(features.newCheckoutFlow.active).toBe(onScreens);
  expect(getInlineFlag('enable_new_checkout_flow', false, 'treatment').active).toBe(elsewhere);
});

test.each([
  ['a member in the US', MOCK_USER, false],
  ['a member in Canada', { country: 'CAN' }, true],
  ['nobody', {}, true],
])('the server switched offers off: %s has them', (_, user, onScreens) => {
  expect(see({ enable_offers: false }, user).offers.active).toBe(onScreens);
  expect(getInlineFlag('enable_offers').active).toBe(false);
});

test.each<[TargetName, boolean, boolean]>([
  ['savora', true, true],
  ['tolvo', true, false],
  ['vyn', false, true],
])('without a word from the server, %s has its own defaults', (target, offers, prepay) => {
  Target.current = target;
  const features = see({});
  expect([features.offers.active, features.credit.active]).toEqual([offers, prepay]);
  expect(getInlineFlag('enable_prepay', !prepay).active).toBe(prepay);
});

test('a flag that nobody knows has the default of the caller', () => {
  see({});
  expect([getInlineFlag('help').active, getInlineFlag('help', true).active]).toEqual([false, true]);
});

test('an exposure names the side that the member is on', () => {
  const log = vi.spyOn(eventLogger, 'log').mockResolvedValue();
  see({ enable_pay_success_variant: 'b' }).paySuccessVariant.recordExposure();
  const properties = { screen_name: '', flag_key: 'enable_pay_success_variant', variant: 'b' };
  expect(log).toHaveBeenCalledWith('$exposure', properties, undefined);
});
