import { NavigationRef } from '@/core/navigation';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';
import { hasExploreTab } from './openExplore';

/** Leaves every screen for the place where restaurants are found. */
export function resetToExplore() {
  const hasTab = hasExploreTab();
  const tabs = { screen: '_Tabs', params: hasTab ? { screen: 'Explore' } : undefined };
  NavigationRef.current?.reset({
    routes: [{ name: 'App', params: { screen: 'Home', params: tabs } }],
  });
  if (!hasTab) MODAL_PROVIDER_REF.current?.forceOpenModal('Map');
}
