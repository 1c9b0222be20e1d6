import { NavigationRef } from '@/core/navigation';
import { store } from '@/store/store';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';

/** In New Zealand the tab has nothing to show: there the map lies over the tabs. */
export const hasExploreTab = () => store.getState().user.country !== 'NZL';

/** Leads to the place where restaurants are found. */
export function openExplore() {
  if (hasExploreTab()) NavigationRef.current?.navigate('Explore');
  else MODAL_PROVIDER_REF.current?.forceOpenModal('Map');
}
