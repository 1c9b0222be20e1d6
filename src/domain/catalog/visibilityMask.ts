import { useMemo } from 'react';

const surfaces = [
  'hideMap',
  'hideSearch',
  'hideAutocomplete',
  'hideCarousels',
  'hideOnBrandScreen',
] as const;

/** A place in the app where a restaurant can be left out. */
export type MaskName = (typeof surfaces)[number];

/** Each surface has a bit for members who never were at the brand, then one for those who were. */
const flagNames = surfaces.flatMap((surface) => [`${surface}New`, `${surface}Repeat`] as const);

type FlagName = (typeof flagNames)[number];

export type VisibilityFlags = Record<FlagName, boolean>;

/** What a location or brand needs in order to be hidden. */
type Maskable = { vm?: number; brandVisitCount?: number };

export function hasVisibilityMaskFlag(vm: number | undefined, flag: string): boolean {
  const bit = flagNames.indexOf(flag as FlagName);
  return bit >= 0 && ((vm ?? 0) & (1 << bit)) !== 0;
}

export const parseVisibilityFlags = (vm: number | undefined) =>
  Object.fromEntries(
    flagNames.map((flag) => [flag, hasVisibilityMaskFlag(vm, flag)]),
  ) as VisibilityFlags;

/** Whether the member doesn't get to see the entity on one of the surfaces. */
export function hasActiveVisibilityMask({
  entity,
  appliedMask,
}: {
  entity: Maskable | null | undefined;
  appliedMask: readonly MaskName[];
}): boolean {
  if (!entity?.vm) return false;
  const member = (entity.brandVisitCount ?? 0) > 0 ? 'Repeat' : 'New';
  return appliedMask.some((surface) => hasVisibilityMaskFlag(entity.vm, surface + member));
}

export const applyVisibilityMask = (entity: Maskable, appliedMask: readonly MaskName[]) =>
  hasActiveVisibilityMask({ entity, appliedMask });

export const checkLocationVisiblity = (location: Maskable, mask: MaskName) =>
  applyVisibilityMask(location, [mask]);

export const checkBrandVisibity = checkLocationVisiblity;

/** The very list when no surface is named, whatever the predicate. */
export const filterEntitiesByActiveVisibilityMask = <T extends Maskable>(
  entities: T[],
  {
    appliedMask,
    predicate = () => true,
  }: { appliedMask: readonly MaskName[]; predicate?: (entity: T) => boolean },
): T[] =>
  appliedMask.length === 0
    ? entities
    : entities.filter((entity) => !applyVisibilityMask(entity, appliedMask) && predicate(entity));

export const useVisibilityMaskForLocations = <T extends Maskable>(
  locations: T[] | null | undefined,
  appliedMask: readonly MaskName[],
): T[] =>
  useMemo(
    () => filterEntitiesByActiveVisibilityMask(locations ?? [], { appliedMask }),
    [locations, appliedMask],
  );

/** Screens name their surfaces anew at each draw. The list stays the same while the names do. */
export function useSurfaces(appliedMask: readonly MaskName[] = []): readonly MaskName[] {
  const names = appliedMask.join();
  return useMemo(() => surfaces.filter((surface) => names.includes(surface)), [names]);
}
