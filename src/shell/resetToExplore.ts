import { NavigationRef } from '@/core/navigation';

/** Leaves every screen for the tab on which restaurants are found. */
export function resetToExplore() {
  const explore = { screen: 'Home', params: { screen: '_Tabs', params: { screen: 'Explore' } } };
  NavigationRef.current?.reset({ routes: [{ name: 'App', params: explore }] });
}
