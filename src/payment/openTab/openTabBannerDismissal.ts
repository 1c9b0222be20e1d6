import { useSyncExternalStore } from 'react';
import { memberWipe } from '@/core/session';

/** Where the member doesn't want to be asked to open a tab. Forgotten when the app ends. */
class OpenTabBannerDismissalStore {
  private readonly dismissedIds = new Set<number>();
  private readonly listeners = new Set<() => void>();

  isLocationDismissed = (id: number) => this.dismissedIds.has(id);

  dismiss(id: number) {
    this.dismissedIds.add(id);
    this.emitChange();
  }

  clear(id: number) {
    this.dismissedIds.delete(id);
    this.emitChange();
  }

  reset() {
    this.dismissedIds.clear();
    this.emitChange();
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  private emitChange() {
    for (const listener of [...this.listeners]) listener();
  }
}

export const openTabBannerDismissalStore = new OpenTabBannerDismissalStore();

memberWipe.on(() => openTabBannerDismissalStore.reset());

export const useIsOpenTabBannerDismissed = (locationId: number | undefined): boolean =>
  useSyncExternalStore(
    openTabBannerDismissalStore.subscribe,
    () => locationId !== undefined && openTabBannerDismissalStore.isLocationDismissed(locationId),
  );
