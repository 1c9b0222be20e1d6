import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';
import { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';
import type { RawBrandGroup } from '@/store/records/catalog';
import { store } from '@/store/store';
import type { EntityTag } from './entities';

export const pluralize = (count: number, word: string, suffix = 's') =>
  count === 1 ? word : word + suffix;

/** "1,234 Locations". */
export const countLabel = (count: number, word: string, suffix = 's') =>
  `${count.toLocaleString('en-US')} ${pluralize(count, word, suffix)}`;

/** A title for many, such as "Burgers", as it reads when there is only one. */
export const unpluralize = (count: number, word: string) =>
  count === 1 ? word.replace(/['’]?s$/i, '') : word;

export const capitalize = (text: string) =>
  text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();

export const locationsLabel = (count: number) => countLabel(count, 'Location');
export const brandsLabel = (count: number) => countLabel(count, 'Restaurant');
export const accountsLabel = (count: number) => `You have ${countLabel(count, 'House Account')}`;

export const proximityLabel = (distance: { label: string } | null | undefined) =>
  distance ? `${distance.label} from you` : 'None Near';

export const tagsList = (tags: Pick<EntityTag, 'name' | 'featured'>[], maximum = 3) =>
  tags
    .filter(({ featured }) => featured)
    .slice(0, maximum)
    .map(({ name }) => name)
    .join(' • ');

/** Counts midnights, not spans of 24 hours. Nothing for what expires today. */
export function formatExpirationLabel(date: Date | DateTime | null | undefined) {
  if (!date) return undefined;
  const end = date instanceof Date ? DateTime.fromJSDate(date) : date.toLocal();
  const days = Math.round(end.startOf('day').diff(currentTime().startOf('day'), 'days').days);
  if (!(days > 0)) return undefined;
  return days === 1 ? 'Exp. Tomorrow' : `Exp. ${days} days`;
}

/** As people in the number's own country write it. */
export const formatPhoneNumber = (text: string, region: string) =>
  parsePhoneNumberFromString(text, region as CountryCode)?.formatNational() || text;

export const roundDown = (value: number, step = 10) => Math.floor(value / step) * step;

export const isDeliveryCharge = (charge: { type?: unknown } | null | undefined) =>
  typeof charge?.type === 'string' && charge.type.toLowerCase().includes('delivery');

function countLocations(isCounted: (group: RawBrandGroup) => boolean) {
  const { locations, groups } = store.getState().brands;
  return Object.values(locations).filter(({ groupId }) => {
    const group = groups[groupId];
    return group && isCounted(group);
  }).length;
}

let universalLocations = 0;

/** How far the prepaid balance reaches, as a round number that stays while the app runs. */
export function universalLocationsCount(): number {
  if (universalLocations === 0) {
    const count = countLocations(({ isSelling, isLoyalty }) => isSelling && !isLoyalty);
    universalLocations = roundDown(count, count > 1000 ? 100 : 10);
  }
  return universalLocations;
}

/** What the network advertises with, for as long as there is nothing to count. */
export const LOCATIONS_WITHOUT_CATALOG = 2100;

/** The number in "Spend at 1,200+ locations". */
export const advertisedLocationsCount = (): number =>
  universalLocationsCount() ||
  (store.getState().brands.lastUpdatedAt === 0 ? LOCATIONS_WITHOUT_CATALOG : 0);

export const universalLocationsLabel = () => advertisedLocationsCount().toLocaleString();

let totalLocations = 0;

export function totalLocationCount(): number {
  totalLocations ||= countLocations(({ isSelling }) => isSelling);
  return totalLocations;
}
