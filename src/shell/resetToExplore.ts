import { NavigationRef } from '@/core/navigation';
import { selectSettings } from '@/domain/selectors';
import { store } from '@/store/store';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';

/** Leaves every screen for the place where restaurants are found. */
export function resetToExplore() {
  // In New Zealand the tab has nothing to show: there the map lies over the tabs.
  const hasTab = selectSettings(store.getState()).country !== 'NZL';
  const tabs = { screen: '_Tabs', params: hasTab ? { screen: 'Explore' } : undefined };
  NavigationRef.current?.reset({
    routes: [{ name: 'App', params: { screen: 'Home', params: tabs } }],
  });
  if (!hasTab) MODAL_PROVIDER_REF.current?.forceOpenModal('Map');
}
