import { expect, test, vi } from 'vitest';
import { NavigationRef } from '@/core/navigation';
import { setupStore, syncStore } from '@/store/store';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';
import { resetToExplore } from './resetToExplore';

test.each([
  ['US', { screen: 'Explore' }, []],
  ['NZL', undefined, [['Map']]],
])('in %s a member explores where there are restaurants', (country, params, opened) => {
  const reset = vi.fn();
  const forceOpenModal = vi.fn();
  NavigationRef.current = { reset } as never;
  MODAL_PROVIDER_REF.current = { forceOpenModal } as never;
  syncStore(setupStore({ user: { country } as never }));
  resetToExplore();
  const home = { screen: 'Home', params: { screen: '_Tabs', params } };
  expect(reset).toHaveBeenCalledWith({ routes: [{ name: 'App', params: home }] });
  expect(forceOpenModal.mock.calls).toEqual(opened);
});
