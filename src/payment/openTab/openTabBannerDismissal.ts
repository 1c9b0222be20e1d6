import { useSyncExternalStore } from 'react';
import { memberWipe } from '@/core/session';
import { emitter } from '@/platform/emitter';

/** Where the member doesn't want to be asked to open a tab. Forgotten when the app ends. */
class OpenTabBannerDismissalStore {
  private readonly dismissedIds = new Set<number>();
  private readonly changes = emitter();

  isLocationDismissed = (id: number) => this.dismissedIds.has(id);

  dismiss(id: number) {
    this.dismissedIds.add(id);
    this.changes.emit();
  }

  clear(id: number) {
    this.dismissedIds.delete(id);
    this.changes.emit();
  }

  reset() {
    this.dismissedIds.clear();
    this.changes.emit();
  }

  subscribe = this.changes.subscribe;
}

export const openTabBannerDismissalStore = new OpenTabBannerDismissalStore();

memberWipe.on(() => openTabBannerDismissalStore.reset());

export const useIsOpenTabBannerDismissed = (locationId: number | undefined): boolean =>
  useSyncExternalStore(
    openTabBannerDismissalStore.subscribe,
    () => locationId !== undefined && openTabBannerDismissalStore.isLocationDismissed(locationId),
  );
