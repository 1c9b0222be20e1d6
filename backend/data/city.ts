/*
 * Generates a restaurant catalog from a wanted size: groups, brands and locations, plus a map with
 * the cuisine, city and district behind each location. Plans come first and settle name, cuisine,
 * number of branches and cities. createRestaurants then turns each plan into a brand, a group and
 * its places, in that order because each step reads the one before. The draws come from generators
 * seeded with names, so an extra draw shifts the values of those after it in the same generator.
 */
import type {
  BrandRecord,
  CatalogReply,
  GroupRecord,
  LocationRecord,
} from '@/domain/catalog/catalogRecords';
import type { CreditOptionRecord } from '@/domain/wallet/creditOption';
import { createRandom, type Random } from '../random';
import { type CuisineName, cuisines, services } from './cuisines';
import { type City, citiesAbroad, type District, homeCities, otherCities } from './streets';
import { guideTags, honours, tagId, tags } from './tags';

/**
 * Steers planBrands alone. A brand keeps at least one branch, so fewer locations than brands still
 * gives one location per brand.
 */
export type CitySize = { locations: number; brands: number };

/** What the backend knows of a location beyond its record in the catalog. */
export type Place = {
  /**
   * The same object stands in the catalog's locations, so a change through either one shows in
   * both.
   */
  record: LocationRecord;
  brand: BrandRecord;
  cuisine: CuisineName;
  city: City;
  district: District;
};

export type Restaurants = CatalogReply & { places: Map<number, Place> };

type Plan = {
  name: string;
  cuisine: CuisineName;
  branches: number;
  /**
   * createBrand compares this with homeCities by identity, so a copy of that list, or the slice
   * that the special plans use, counts as other cities when guides are handed out.
   */
  cities: City[];
  /** Of a brand that stands for a case of its own. It has a group to itself. */
  special?: {
    vendors?: string[];
    /**
     * Replaces the running id. It suits a plan with a single branch, since a second branch would
     * overwrite the first in the map.
     */
    locationId?: number;
    isSoldOut?: boolean;
    hasNoPictures?: boolean;
    isOffTheMap?: boolean;
  };
};

/**
 * The order of the keys matters: it gives each cuisine its turn in brandAt, so moving an entry in
 * cuisines hands the brand ids to other names. With 22 cuisines, indexes 0 to 21 are the known
 * brands.
 */
const cuisineNames = Object.keys(cuisines) as CuisineName[];
/**
 * Twelve beginnings times twelve ends. planAbroad counts back from the last name, so this has to
 * follow the length of the lists in cuisines.
 */
const NAMES_PER_CUISINE = 144;

/** These stay as they are, whatever the size of the city: members have accounts there. */
const KNOWN_BRANDS = cuisineNames.length;

/** The first names of all cuisines come first, then the second ones: a small city has some of each. */
function brandAt(index: number): { name: string; cuisine: CuisineName } {
  const cuisine = cuisineNames[index % cuisineNames.length] as CuisineName;
  const round = Math.floor(index / cuisineNames.length);
  const [beginnings, ends] = cuisines[cuisine].names;
  // Each full pass over the beginnings moves the ends one step on, so no pair repeats within 144
  // rounds. Index 0 is Osteria Lucia; index 264 is round 12, where the beginning is Osteria again
  // but a shift of 1 makes it Osteria Fiorella.
  const shift = Math.floor(round / beginnings.length);
  return {
    name: `${beginnings[round % beginnings.length]} ${ends[(round + shift) % ends.length]}`,
    cuisine,
  };
}

/**
 * The ampersand is spelled out before the pattern runs, which would otherwise swallow it: Fern &
 * Fork becomes fern-and-fork. createChallenges looks brands up by these slugs, so a change to the
 * rule breaks its matches.
 */
export const slugOf = (name: string) =>
  name
    .toLowerCase()
    .replaceAll('&', 'and')
    .replaceAll(/[^a-z0-9]+/g, '-');

function planBrands({ locations, brands }: CitySize): Plan[] {
  const plans = Array.from({ length: brands }, (_, index): Plan => {
    const { name, cuisine } = brandAt(index);
    const random = createRandom(`${name}/plan`);
    const branches = random.chance(0.7) ? 1 : random.integer(2, 5);
    const isAtHome = index < KNOWN_BRANDS || random.chance(0.75);
    return { name, cuisine, branches, cities: isAtHome ? homeCities : otherCities };
  });
  // The well-known brands stay as they are for as long as the others can make up the number.
  const others = plans.length > KNOWN_BRANDS ? plans.slice(KNOWN_BRANDS) : plans;
  // Positive when locations are still to be handed out, negative when the draws gave too many, so
  // at most one of the two loops below has work to do.
  let missing = locations - plans.reduce((sum, { branches }) => sum + branches, 0);
  // Goes round the others one branch at a time. If 30 brands drew 40 branches and 45 are wanted,
  // the brands at indexes 22 to 26 get one more each.
  for (let turn = 0; missing > 0; turn++, missing--)
    (others[turn % others.length] as Plan).branches++;
  // Cuts from the end, so the known brands shrink last. At -3, a plan with 3 branches gives up 2
  // and the loop goes on at -1. The reversed list is a copy, but it holds the same plans.
  for (const plan of plans.toReversed()) {
    const spare = Math.min(plan.branches - 1, Math.max(0, -missing));
    plan.branches -= spare;
    missing += spare;
  }
  return plans;
}

/** Each country abroad has a few brands of its own, from the far end of the list of names. */
function planAbroad(): Plan[] {
  // The first country takes the names at 3167 down to 3156, the second the twelve below.
  // planBrands has to stay under these indexes to keep names unique. Indexes 0, 3, 6 and 9 get two
  // branches, which makes 16 locations in a country.
  const last = cuisineNames.length * NAMES_PER_CUISINE - 1;
  return citiesAbroad.flatMap((city, country) =>
    city.country === 'NZL'
      ? voucherScheme(city)
      : Array.from({ length: 12 }, (_, index) => ({
          ...brandAt(last - country * 12 - index),
          branches: index % 3 === 0 ? 2 : 1,
          cities: [city],
        })),
  );
}

/**
 * createBrand compares a plan's name with this to set the slug, and dressVoucherScheme finds the
 * group and the brand by it.
 */
const VOUCHER_SCHEME = 'Vyn Auckland';

const vendors = [
  'Rose Corner',
  'Tui & Fern',
  'Harbour Beans',
  'Long White',
  'Kauri Counter',
  'Little Ferry',
];

/** In New Zealand the app pays and gifts at the catalog's only brand, whose locations are the vendors. */
const voucherScheme = (city: City): Plan => ({
  name: VOUCHER_SCHEME,
  cuisine: 'cafe',
  branches: vendors.length,
  cities: [city],
  special: { vendors },
});

const special = (name: string, cuisine: CuisineName, what: Plan['special']): Plan => ({
  name,
  cuisine,
  branches: 1,
  cities: homeCities.slice(0, 1),
  special: what,
});

/** They come on top of the city's size. The first two are those that the app pins on its home tab. */
const specialPlans = [
  special('Maison Verte', 'seafood', { locationId: 7506 }),
  special('Ember and Ash', 'pizza', { locationId: 4947 }),
  special('Plain Jane', 'burgers', { hasNoPictures: true }),
  special('Last Call Diner', 'burgers', { isSoldOut: true }),
  special('Wandering Tacos', 'mexican', { isOffTheMap: true }),
  special('Pop Up Supper Club', 'newAmerican', { isOffTheMap: true }),
];

export function createRestaurants(size: CitySize): Restaurants {
  const places = new Map<number, Place>();
  const groups: GroupRecord[] = [];
  const brands: BrandRecord[] = [];

  for (const plan of [...planBrands(size), ...planAbroad(), ...specialPlans]) {
    const random = createRandom(plan.name);
    // The brand, the joining and the group draw from one generator in turn, so a new draw in
    // createBrand also changes which brands share a group.
    const brand = createBrand(random, plan, 1001 + brands.length);
    // Has to come before createGroup, which takes over the brand's branding as it is at that
    // moment.
    if (plan.special?.hasNoPictures) brand.branding = null;
    const neighbour = groups.at(-1);
    // The first 23 brands open a group each, since brands.length runs from 0 to 22 there and has
    // to exceed 22. The chance is drawn only when the tests before it pass.
    const joins = neighbour && !plan.special && brands.length > KNOWN_BRANDS && random.chance(0.2);
    const group = joins ? neighbour : createGroup(random, plan, brand, groups.length + 1);
    // The old ending comes off first, so a third brand in the group doesn't double it. Id, slug
    // and branding stay those of the group's first brand.
    if (joins) group.name = `${group.name.replace(/ Hospitality$/, '')} Hospitality`;
    else groups.push(group);
    group.brand_slugs.push(brand.slug);
    // Comes before the places are made, since createPlace copies these three fields from the brand
    // into each location.
    Object.assign(brand, {
      group_id: group.id,
      sold_out: group.sold_out,
      loyalty: group.loyalty,
    });
    brands.push(brand);

    const taken = new Set<District>();
    for (let branch = 0; branch < plan.branches; branch++) {
      // Running ids start at 10,001, above the fixed ones, so the two can't meet. Places with a
      // fixed id count in places.size too, so the running number skips on after them.
      const id = plan.special?.locationId ?? 10_001 + places.size;
      const place = createPlace(createRandom(`${plan.name}/${branch}`), plan, brand, id, taken);
      place.record.name = plan.special?.vendors?.[branch] ?? place.record.name;
      places.set(id, place);
      brand.location_ids.push(id);
    }
  }
  dressVoucherScheme(groups, brands);
  return {
    tags,
    groups,
    brands,
    locations: [...places.values()].map(({ record }) => record),
    places,
  };
}

function dressVoucherScheme(groups: GroupRecord[], brands: BrandRecord[]) {
  const group = groups.find(({ name }) => name === VOUCHER_SCHEME);
  const brand = brands.find(({ name }) => name === VOUCHER_SCHEME);
  if (!group || !brand) return;
  const logo = (theme: string) => `logo/vyn-auckland/${theme}/drinks.png`;
  group.gcos = creditOptions(group.id);
  // The app doesn't darken this group's picture, so the logo stands on a plain ground.
  group.branding = {
    logo_image: { dark_mode: logo('dark'), light_mode: logo('light') },
  };
  // The order of the spreads counts: the brand's gallery and hero video stay, the logos come from
  // the group, and the hero image is cleared last.
  brand.branding = { ...brand.branding, ...group.branding, hero_image: null };
}

function createGroup(random: Random, plan: Plan, brand: BrandRecord, id: number): GroupRecord {
  // Groups 1 to 22 and the special ones stay out of the draws: they are sold out only if their
  // plan says so and never have loyalty.
  const isByChance = id > KNOWN_BRANDS && !plan.special;
  return {
    id,
    name: plan.name,
    group_slug: `${brand.slug}-group`,
    branding: brand.branding,
    sold_out: isByChance ? random.chance(0.04) : plan.special?.isSoldOut === true,
    loyalty: isByChance && random.chance(0.05),
    brand_slugs: [],
    gcos: random.chance(0.7) ? creditOptions(id) : null,
  };
}

/**
 * Ids are ten times the group's id plus a position, so group 12 has 121 to 123 and groups don't
 * overlap. Amounts come as numbers and as strings, and a reader has to take both. The percentages
 * follow from the amounts: 10 on 50 is 20, 100 on 250 is 40.
 */
const creditOptions = (groupId: number): CreditOptionRecord[] => [
  {
    gco_id: groupId * 10 + 1,
    pay_amount: 50,
    get_amount: '60.00',
    bonus_amount: '10.00',
    strike_through_get: null,
    bonus_percent: 20,
    display: true,
  },
  {
    gco_id: groupId * 10 + 2,
    pay_amount: '100.00',
    get_amount: 130,
    bonus_amount: 30,
    strike_through_get: groupId % 4 === 0 ? '125.00' : null,
    bonus_percent: 30,
    display: true,
  },
  {
    gco_id: groupId * 10 + 3,
    pay_amount: 250,
    get_amount: 350,
    bonus_amount: 100,
    strike_through_get: null,
    bonus_percent: '40',
    display: false,
  },
];

/**
 * Leaves group_id at 0 and location_ids empty; createRestaurants fills both once the group and the
 * places exist.
 */
function createBrand(random: Random, plan: Plan, id: number): BrandRecord {
  const { pictures, tags: tagNames, bill, service } = cuisines[plan.cuisine];
  // The app knows the voucher scheme by this slug.
  const slug = plan.name === VOUCHER_SCHEME ? 'vyn' : slugOf(plan.name);
  // The index wraps round the kinds but stays in the file name: with four kinds, picture(4) of
  // osteria-lucia is pasta/osteria-lucia-4.jpg, another picture of the first kind.
  const picture = (index: number, ending = 'jpg') =>
    `${pictures[index % pictures.length]}/${slug}-${index}.${ending}`;
  const logo = (theme: string) => `logo/${slug}/${theme}/${pictures[0]}.png`;
  // The service names the candidates. Each is drawn before the tests on cities, so those tests
  // don't shift the later draws.
  const guides = {
    evening: [guideTags[0], guideTags[3]],
    late: [guideTags[1]],
    cafe: [guideTags[2]],
    allDay: [guideTags[3]],
    twice: [],
  }[service]
    .filter(() => random.chance(0.3))
    // Only "Worth the Trip" leads out of town, and none abroad, where a US catalog ends.
    .filter((guide) => plan.cities === homeCities || guide === guideTags[3])
    .filter(() => plan.cities.every(({ country }) => country === 'US'));
  // Fills three entries of pbs in full and one by half: 0.2 gives 0.1, 0.2, 0.2, 0.2, 0.1, 0.05,
  // 0.05.
  const best = random.pick([0.1, 0.15, 0.2, 0.25]);
  return {
    id,
    slug,
    group_id: 0,
    name: plan.name,
    vm: id > 1050 && !plan.special && random.chance(0.03) ? random.pick([1, 3, 64, 768]) : null,
    location_ids: [],
    branding: {
      hero_image: picture(random.chance(0.8) ? 0 : 1, 'png'),
      hero_video: slug === 'ember-pizza' ? 'pizza/ember-pizza' : null,
      logo_image: { dark_mode: logo('dark'), light_mode: logo('light') },
      gallery: {
        images: [picture(2), `front/${slug}.jpg`, picture(4), `dining/${slug}.jpg`, picture(3)],
      },
    },
    tags: [
      ...tagNames.map((name, index) => ({ id: tagId(name), feat: index < 2 })),
      ...guides.map((tag) => ({ id: tag?.id as number })),
    ],
    ps: random.chance(0.5) ? null : random.integer(0, 4),
    check_average: random.pick(bill),
    first_visit_offer: random.chance(0.4)
      ? { amount: random.pick([10, '15.00', 20]), min_spend: random.pick(['40.00', 50, 60]) }
      : null,
    // Quiet days pay best.
    pbs: [0.1, best, best, best, best / 2, 0.05, 0.05],
  };
}

function createPlace(
  random: Random,
  plan: Plan,
  brand: BrandRecord,
  id: number,
  taken: Set<District>,
): Place {
  const districts = plan.cities.flatMap((city) =>
    city.districts.map((district) => ({ city, district })),
  );
  // Spreads a brand's branches over different districts, which also keeps their names apart, as
  // the district's name is added to them. Once all are taken, the whole list is open again.
  const free = districts.filter(({ district }) => !taken.has(district));
  const { city, district } = random.pick(free.length ? free : districts);
  taken.add(district);

  const street = random.pick(district.streets);
  // One draw serves the house number and both coordinates, so numbers grow in step with the
  // position on the street: at 0.25, a range of 100 to 300 gives number 150, a quarter of the way
  // along.
  const along = random.next();
  const between = ([from, to]: readonly [number, number]) => from + (to - from) * along;
  const { service, tags: tagNames } = cuisines[plan.cuisine];
  const meals: string[] = services[service].meals;
  // Rounded before the marks are tested, so 4.66 becomes 4.7 and counts as highly rated. About one
  // place in twenty has no rating and gets neither of the marks that depend on it.
  const rating = random.chance(0.05) ? null : Math.round(random.between(3.4, 4.95) * 10) / 10;
  const isNew = random.chance(0.08);
  const takeout = service !== 'late' && random.chance(0.6);
  // Delivery needs takeout, so where takeout is possible about 36 percent of the places deliver,
  // 0.6 times 0.6.
  const delivery = takeout && random.chance(0.6);
  const award = random.pick([honours.awardWinning, honours.criticsPick, honours.localFavorite]);
  // A failed test leaves false or null in the list. The type of null is object too, hence the
  // second half of the filter.
  const marks = [
    isNew && honours.newlyAdded,
    rating && rating >= 4.7 && honours.highlyRated,
    rating && rating >= 4.4 && random.chance(0.25) && award,
    takeout && honours.takeout,
    delivery && honours.delivery,
    brand.check_average?.endsWith('low') && honours.casual,
  ].filter((tag) => typeof tag === 'object' && tag !== null);

  const record: LocationRecord = {
    id,
    name: plan.branches === 1 ? plan.name : `${plan.name} ${district.name}`,
    brand_slug: brand.slug,
    group_id: brand.group_id,
    tags: [
      ...marks.map((tag) => ({ id: tag.id, feat: tag.category === 'Awards' })),
      ...tagNames.slice(0, 2).map((name) => ({ id: tagId(name), feat: true })),
    ],
    vm: brand.vm,
    ps: brand.ps,
    rating,
    rr: random.integer(1, 5000) + (plan.special?.hasNoPictures ? 5000 : 0),
    pop_scr_a: Math.round(random.between(0, 1000)) / 10,
    pop_scr_b: Math.round(random.between(0, 1000)) / 10,
    review_count: isNew ? 0 : random.integer(4, 2400),
    day_parts: Object.fromEntries(meals.map((meal) => [meal, true])),
    address: {
      street: `${Math.round(between(street.numbers))} ${street.name}`,
      city: city.name,
      zip_code: district.zip,
      country_code: city.country,
      latitude: Number((between([street.from[0], street.to[0]]) + side(random)).toFixed(6)),
      longitude: Number((between([street.from[1], street.to[1]]) + side(random)).toFixed(6)),
      state_code: city.state,
      timezone: city.timezone,
    },
    wifi: random.chance(0.1) ? { ssid: `${plan.name} Guest`, password: 'goodfood' } : null,
    pickup: takeout,
    delivery,
    integrated_menu: takeout,
    menu: random.chance(0.8),
    reservation: service !== 'cafe' && random.chance(0.6),
    loyalty: brand.loyalty,
    sold_out: brand.sold_out,
    checkout: random.chance(0.95),
    open_tab: service === 'late',
    open_days: random.chance(0.08)
      ? null
      : random.pick(['1111111', '1111111', '1011111', '0111111']),
    pbs: random.chance(0.15) ? [0.15, 0.15, 0.2, 0.2, 0.15, 0.1, 0.1] : null,
  };
  if (plan.special?.isOffTheMap) Object.assign(record.address, { latitude: null, longitude: null });
  return { record, brand, cuisine: plan.cuisine, city, district };
}

/** The width of the street, in degrees. */
const side = (random: Random) => random.pick([-1, 1]) * 0.00007;
