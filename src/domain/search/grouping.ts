import type { Brand, BrandGroup, Location } from '../entities';

type Member = Pick<Location, 'groupId' | 'getGroup'>;

function groupsOf(members: Member[]): BrandGroup[] {
  // Keys that are whole numbers stand in their own order, so the groups come out by id.
  const groups: Record<string, BrandGroup | undefined> = {};
  for (const member of members)
    if (!(member.groupId in groups)) groups[member.groupId] = member.getGroup();
  return Object.values(groups).filter((group) => group !== undefined);
}

export const locationsToGroups = (locations: Location[]) => groupsOf(locations);
export const brandsToGroups = (brands: Brand[]) => groupsOf(brands);

/** The brands of the locations, each once, at the place of its first location. */
export const locationsToBrand = (locations: Location[]): Brand[] =>
  gather(locations, 'brandSlug', (location) => location.getBrand()).map(([brand]) => brand);

/** The groups of the locations, holding only the brands and locations that are given. */
export const locationsToGroupTree = (locations: Location[]): BrandGroup[] =>
  brandsToGroupTree(
    gather(locations, 'brandSlug', (location) => location.getBrand()).map(([brand, own]) => ({
      ...brand,
      locations: own,
    })),
  );

export const brandsToGroupTree = (brands: Brand[]): BrandGroup[] =>
  gather(brands, 'groupId', (brand) => brand.getGroup()).map(([group, own]) => ({
    ...group,
    brands: own,
  }));

/** What the entries belong to, each with its own entries. Those that belong to nothing are left out. */
function gather<Entry, Owner>(
  entries: Entry[],
  key: keyof Entry,
  findOwner: (entry: Entry) => Owner | undefined,
): [Owner, Entry[]][] {
  const found = new Map<unknown, { owner: Owner | undefined; own: Entry[] }>();
  for (const entry of entries) {
    const known = found.get(entry[key]);
    if (known) known.own.push(entry);
    else found.set(entry[key], { owner: findOwner(entry), own: [entry] });
  }
  return [...found.values()].flatMap(({ owner, own }): [Owner, Entry[]][] =>
    owner === undefined ? [] : [[owner, own]],
  );
}
