/*
 * Answers what goes beyond the catalog: the details of one location, and the guides with their
 * brands. detailsOf joins values derived from the record with a few drawn ones and with parts from
 * the modules for hours, menus, reservations and experiences. createGuides works backwards from
 * the tags that createBrand gave out, so it needs the finished catalog.
 */
import type { DetailedLocationReply } from '@/domain/detailedLocation/detailedLocationRecords';
import type { MarketingGuideRecord } from '@/domain/marketingGuides';
import { createRandom } from '../random';
import type { Place, Restaurants } from './city';
import { cuisines } from './cuisines';
import { experiencesOf } from './experiences';
import { weekOf } from './hours';
import { menuLinksAt } from './menus/locationMenus';
import { reservationsOf } from './reservations';
import { guideTags } from './tags';

const DAY = 86_400_000;

/**
 * Cuts the ISO text to its date, so the day is that of UTC and not of the restaurant's timezone.
 */
const dateIn = (days: number, time: number) =>
  new Date(time + days * DAY).toISOString().slice(0, 10);

export function detailsOf(place: Place, time: number, origin: string): DetailedLocationReply {
  const { record, brand, city } = place;
  // Seeded with the location's id, apart from the generators of the catalog, so draws added here
  // leave the catalog as it is.
  const random = createRandom(`${record.id}/details`);
  const site = `https://${brand.slug}.example`;
  const phone = city.phone + random.integer(1000, 9999);
  const year = new Date(time).getUTCFullYear();
  const holidays = [
    { date: `${year}-12-24`, label: 'Christmas Eve', status: 'confirmed' },
    { date: `${year}-12-31`, label: 'New Year’s Eve', status: 'unconfirmed' },
  ];
  const party = { date: dateIn(3, time), label: 'Neighborhood Festival', status: 'confirmed' };
  return {
    location: {
      phone_number: phone,
      operating_hours: weekOf(place),
      special_days: random.chance(0.3) ? [party, ...holidays] : holidays,
      designation: {
        award_winning: record.tags?.some(({ id }) => id === 66),
        highest_rated: (record.rating ?? 0) >= 4.8,
        most_visited: (record.review_count ?? 0) > 2000,
        secret_gem: random.chance(0.1),
        new_discovery: record.review_count === 0,
      },
      checks_paid: random.integer(0, 5000),
      menus: menuLinksAt(place, origin),
      menu_highlights: record.integrated_menu,
      reservations: reservationsOf(place, phone, origin),
      experiences: experiencesOf(place, { site, phone, time }),
    },
    brand: { summary: cuisines[place.cuisine].summary },
  };
}

/**
 * Matched to guideTags by position, like the two lists of pictures below, so all of them have to
 * keep the same order.
 */
const descriptions = [
  'Low light, good wine, and tables for two.',
  'Where the kitchen is still open when the show is over.',
  'Long tables, short waits, and eggs until three.',
  'Places that friends will ask you about for weeks.',
];

export const createGuides = ({ brands, locations }: Restaurants): MarketingGuideRecord[] =>
  guideTags.map((tag, index) => {
    const listed = brands
      .filter(({ tags }) => tags?.some(({ id }) => id === tag.id))
      .map(({ slug }) => slug);
    const slugs = new Set(listed);
    // Counts locations, not brands, and passes over those without coordinates. The list of brands
    // isn't narrowed in this way, so a guide can name a brand that adds nothing to its count.
    const onTheMap = locations.filter(
      ({ brand_slug, vm, address }) => slugs.has(brand_slug) && !vm && address.latitude !== null,
    );
    return {
      id: tag.id,
      slug: tag.slug,
      name: tag.name,
      description: descriptions[index] ?? '',
      locations_count: onTheMap.length,
      brands: listed,
      hero_image_url: [
        'drinks/guide.jpg',
        'dining/guide.jpg',
        'breakfast/guide.jpg',
        'oysters/guide.jpg',
      ][index],
      image_url: ['pasta/guide.jpg', 'burger/guide.jpg', 'coffee/guide.jpg', 'steak/guide.jpg'][
        index
      ],
    };
  });
