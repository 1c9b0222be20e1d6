import { useEffect, useSyncExternalStore } from 'react';
import { emitter } from '@/platform/emitter';
import {
  type CarouselTile,
  shiftDuplicatedCarouselTiles,
  type TileRegistry,
} from '../feed/carouselTiles';

const changes = emitter();

/** Enters a rail's tiles while it renders, so that what follows it in the list can read them. */
export function useRegisteredTiles(registry: TileRegistry, id: string, tiles: CarouselTile[]) {
  registry.set(id, tiles);
  const shifted = shiftDuplicatedCarouselTiles(id, registry);
  registry.set(id, shifted);
  // A rail also renders by itself, as when the member's favorites arrive.
  useEffect(() => changes.emit());
  return shifted;
}

/** Whether each of the rails has been drawn and has found nothing to show. */
export const useAreRailsEmpty = (registry: TileRegistry, ids: string[]) =>
  useSyncExternalStore(changes.subscribe, () => ids.every((id) => registry.get(id)?.length === 0));
