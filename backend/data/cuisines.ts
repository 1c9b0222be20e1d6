/*
 * Holds the fixed material from which brands and places are made: opening hours and meals by kind
 * of service, and for each cuisine its tags, name parts, pictures, price levels and a summary. The
 * texts are written as comma-separated strings and split once, when the module loads. brandAt
 * pairs the name parts, createBrand and createPlace read the rest for the catalog, and detailsOf
 * takes the summary. Much of the catalog hangs on the order of entries here, both of the cuisines
 * and within their lists, so an edit in the middle can change brands far away from it.
 */
import type { CheckAverage } from '@/store/records/catalog';
import type { PictureKind } from '../pictures';

/** When a kind of place serves: the time ranges of an open day, and the meals that fall in them. */
export const services = {
  cafe: { ranges: [['07:00', '17:00']], meals: ['breakfast', 'brunch', 'lunch'] },
  allDay: { ranges: [['11:00', '22:30']], meals: ['brunch', 'lunch', 'dinner'] },
  twice: {
    ranges: [
      ['11:30', '15:00'],
      ['17:00', '22:30'],
    ],
    meals: ['lunch', 'dinner'],
  },
  evening: { ranges: [['17:00', '23:00']], meals: ['dinner'] },
  late: {
    ranges: [['16:00', '02:00']],
    meals: ['happy_hour', 'dinner', 'nightlife', 'late_night'],
  },
} satisfies Record<string, { ranges: [string, string][]; meals: string[] }>;

/**
 * One cuisine after its strings have been split. The order within the lists carries meaning. A
 * brand gets all the tags with the first two featured, while a location gets only those first two.
 * Name parts are paired by position, so the first beginning and the first end make the cuisine's
 * first brand, such as Osteria and Lucia. Both lists of names need twelve entries for the count of
 * 144 that planAbroad relies on.
 */
type Cuisine = {
  /** The first two stand beside the name wherever there is room for two. */
  tags: string[];
  /** A name is a beginning and an end. */
  names: [string[], string[]];
  /**
   * createBrand reads these by position. The first kind names the logo file, and the first or
   * second gives the hero image. The gallery asks for numbers 2, 4 and 3, and number 4 wraps round
   * to the first kind again. For sushi that means noodleSoup, sushi and drinks. A kind may stand
   * here twice, since the number in the file name keeps the pictures apart. The list must not be
   * empty, or the wrapping has nothing to land on.
   */
  pictures: PictureKind[];
  /**
   * Decides more than the meals. In createPlace, a late place never has takeout or delivery and is
   * the only kind with an open tab, and a cafe takes no reservations. In createBrand, the service
   * names the guides that a brand can be drawn for, and twice has none. Moving a cuisine to
   * another service therefore changes its tags, its guides and what its locations offer, not just
   * its hours.
   */
  service: keyof typeof services;
  /**
   * The levels from which createBrand draws one for the whole brand, so its branches agree on it.
   * A level that ends in low, which takes in very_low, gives each location the casual mark. A
   * pizza brand can thus turn out casual or not, a burger brand is always casual, and a sushi
   * brand never is.
   */
  bill: CheckAverage[];
  /**
   * Belongs to the cuisine and not to the brand: detailsOf hands the same sentence to all brands
   * of a cuisine, so it must not name a place or claim what only one of them has.
   */
  summary: string;
};

/**
 * Splits at a comma followed by one space and trims nothing. A comma without the space would leave
 * two names in one entry, and a name can't contain that pair of characters itself. Ampersands and
 * single spaces pass through, so '& Rye' stays one end and gives Juniper & Rye.
 */
const list = (names: string) => names.split(', ');

/**
 * Lets an entry below be written as plain strings in a fixed order. Tags and names are split here,
 * and the rest goes through as it is. The arguments have no labels at the call, so mind the two
 * pairs: the first string of names holds the beginnings and the second the ends. Swapped, they
 * would still compile and give names such as Lucia Osteria.
 */
const cuisine = (
  tags: string,
  [beginnings, ends]: [string, string],
  pictures: PictureKind[],
  service: keyof typeof services,
  bill: CheckAverage[],
  summary: string,
): Cuisine => ({
  tags: list(tags),
  names: [list(beginnings), list(ends)],
  pictures,
  service,
  bill,
  summary,
});

/**
 * The position of an entry is its turn in brandAt, and the number of entries is also the number of
 * known brands. A cuisine added at the end therefore raises that number from 22 to 23 and moves
 * the second round of names along by one. The first beginning and end of each entry need the most
 * care: osteria-lucia, ember-pizza, noodle-republic and blue-heron are looked up by slug for the
 * challenges, and ember-pizza has a hero video as well. Changing a later name touches only the
 * brands built from it.
 */
export const cuisines = {
  italian: cuisine(
    'Italian, Pasta, Wine, Date Night',
    [
      'Osteria, Trattoria, Cucina, Enoteca, Locanda, Bottega, Cantina, Tavola, Sala, Villa, Via, Ponte',
      'Lucia, Fiorella, Bellino, Marchetti, Ginestra, Serafina, Corallo, Nerina, Zagara, Olmo, Pinello, Vesta',
    ],
    ['pasta', 'pizza', 'mezze', 'steak'],
    'evening',
    ['mid', 'high'],
    'Pasta rolled by hand every morning, slow sauces, and a short list of wines from small growers.',
  ),
  pizza: cuisine(
    'Pizza, Italian, Beer, Family Friendly',
    [
      'Ember, Brickfire, Slow Dough, Corner, Stone Oven, Red Basil, Little Forno, Ash & Flour, Night Oven, Two Crust, Old Mill, Cinder',
      'Pizza, Pizzeria, Pies, Slices, Pizza Bar, Pizza Club, Pizza House, Pie Room, Pizza Works, Slice Shop, Pizza Yard, Pizza Kitchen',
    ],
    ['pizza', 'pizza', 'salad', 'drinks'],
    'allDay',
    ['low', 'mid'],
    'Dough that rests for three days, an oven that never cools, and slices until late.',
  ),
  mexican: cuisine(
    'Mexican, Tacos, Cocktails, Latin American',
    [
      'Casa, Cantina, Taqueria, La Mesa, Mercado, El Patio, Cocina, Rancho, Plaza, Fonda, Mesa, Puerto',
      'Marisol, Nopal, Colibri, Amapola, Del Rio, Girasol, Azul, Tamarindo, Luna, Maiz, Palmera, Chapulin',
    ],
    ['tacos', 'drinks', 'tacos', 'mezze'],
    'allDay',
    ['low', 'mid'],
    'Corn ground in the house, salsas made by the hour, and a patio that fills early.',
  ),
  sushi: cuisine(
    'Sushi, Japanese, Sake, Omakase',
    [
      'Sushi, Izakaya, Kaiseki, Tokiwa, Little, Blue, North, Hidden, Quiet, Paper, River, Moon',
      'Koyo, Minato, Asagi, Hanabi, Tsukimi, Kawara, Shiosai, Yuzuki, Sazanami, Komorebi, Akari, Mizube',
    ],
    ['sushi', 'sushi', 'noodleSoup', 'drinks'],
    'evening',
    ['high', 'very_high'],
    'Twelve seats at the counter, fish that arrives the same morning, and rice seasoned to the minute.',
  ),
  ramen: cuisine(
    'Ramen, Japanese, Asian, Soups',
    [
      'Noodle, Ramen, Broth, Long Bowl, Steam, Red Bowl, Slurp, Night Noodle, Slow Broth, Wheat, Lantern, Third Bowl',
      'Republic, House, Lab, Alley, Counter, Social, Station, Parlor, Garage, Club, Depot, Union',
    ],
    ['noodleSoup', 'noodleSoup', 'dumplings', 'friedChicken'],
    'twice',
    ['low', 'mid'],
    'Broth that simmers for eighteen hours and noodles cut to order.',
  ),
  chinese: cuisine(
    'Chinese, Asian, Family Friendly, Group Dining',
    [
      'Golden, Jade, Silk, Lotus, Red Lantern, Bamboo, Pearl, Nine, Crane, Willow, Scarlet, Plum',
      'Pagoda, Dumpling House, Garden, Teahouse, Kitchen, Banquet, Court, Basket, Wok, Pavilion, Gate, Dragon Bar',
    ],
    ['dumplings', 'noodleSoup', 'dumplings', 'friedChicken'],
    'allDay',
    ['low', 'mid'],
    'Baskets of dumplings from noon on, and round tables made for sharing.',
  ),
  thai: cuisine(
    'Thai, Southeast Asian, Asian Fusion, Street Food',
    [
      'Baan, Krua, Little, Sweet, Green, Wild, River, Night, Lemongrass, Holy, Coconut, Siam',
      'Basil, Orchid, Papaya, Market, Tamarind, Elephant, Boat, Galangal, Pepper, Mango, Lime, Chili',
    ],
    ['curry', 'noodleSoup', 'salad', 'friedChicken'],
    'allDay',
    ['low', 'mid'],
    'Curries pounded by hand, and heat that is asked about, not guessed.',
  ),
  indian: cuisine(
    'Indian, Vegetarian Friendly, Halal, Group Dining',
    [
      'Saffron, Cardamom, Turmeric, Copper, Marigold, Clove, Monsoon, Peacock, Mango Tree, Indigo, Banyan, Jasmine',
      'House, Room, Kitchen, Tiffin, Table, Thali, Canteen, Palace Bar, Story, Market, Lane, Supper Club',
    ],
    ['curry', 'curry', 'friedChicken', 'drinks'],
    'twice',
    ['low', 'mid'],
    'Spices roasted each morning, bread from the clay oven, and a thali that changes with the week.',
  ),
  newAmerican: cuisine(
    'New American, Farm To Table, Standout Wine List, Date Night',
    [
      'Juniper, Copper, Harvest, Birch, Ledger, Quince, Larkspur, Hearth, Fable, Alder, Marlow, Thistle',
      '& Rye, Table, Room, & Vine, Supper Club, & Salt, Provisions, House, & Ash, Social, & Oak, Dining Hall',
    ],
    ['steak', 'salad', 'dining', 'drinks'],
    'evening',
    ['high', 'very_high'],
    'A small menu that follows the market, cooked over a wood fire in the open kitchen.',
  ),
  burgers: cuisine(
    'Burger, American Fare, Comfort Food, Beer',
    [
      'Corner, Big Sky, Lucky, Double, Smash, Hometown, Neon, Railway, Sunday, Blue Plate, Rocket, Patty',
      'Burger, Grill, Burger Bar, Stand, Diner, Burger Club, Drive, Counter, Burger Works, Smokehouse, Burgers, Bun Shop',
    ],
    ['burger', 'burger', 'friedChicken', 'drinks'],
    'allDay',
    ['very_low', 'low'],
    'Beef ground twice a day, potato buns from next door, and fries that stay crisp.',
  ),
  steakhouse: cuisine(
    'Steakhouse, Butcher, Whiskey Selection, Group Dining',
    [
      'Iron, Old Oak, Ridge, Black Barn, Prime, Foundry, Saddle, Granite, Marrow, Stockyard, Broad Axe, Ranch',
      '& Ember, Steakhouse, Chophouse, & Bone, Grill Room, & Cut, Chop Room, & Smoke, Steak Club, & Flame, Butchery, Grill',
    ],
    ['steak', 'steak', 'drinks', 'dining'],
    'evening',
    ['very_high', 'high'],
    'Steaks aged for forty days, cut at the table, and a wall of whiskey.',
  ),
  seafood: cuisine(
    'Seafood, Wine, Outdoor Seating, Small Bites',
    [
      'Blue, Little, Salt, Pier, Harbor, Silver, Tide, Grey, North, Lighthouse, Anchor, Pearl',
      'Heron, Anchor, Oyster Bar, Nine, Catch, Mermaid, Dock, Gull, Shell, Cove, Fish House, Net',
    ],
    ['oysters', 'sushi', 'salad', 'dining'],
    'evening',
    ['mid', 'high'],
    'Oysters from six bays on ice, whole fish on the grill, and cold white wine.',
  ),
  mediterranean: cuisine(
    'Mediterranean, Israeli, Kebab, Vegetarian Friendly',
    [
      'Olive, Fig, Cedar, Sumac, Pomegranate, Zaatar, Lemon Tree, Sea, White Stone, Thyme, Almond, Aegean',
      '& Thyme, Table, Grove, Kitchen, & Honey, House, Terrace, Market, & Salt, Garden, Corner, Bar',
    ],
    ['mezze', 'salad', 'curry', 'oysters'],
    'allDay',
    ['mid', 'low'],
    'Small plates that cover the whole table, and bread that never stops coming.',
  ),
  barbecue: cuisine(
    'Barbecue, Southern, Comfort Food, Live Music',
    [
      'Smoke, Hickory, Low & Slow, Oak Pit, Big River, Blue Smoke Yard, Mesquite, Pitmaster, Porch, Red Barn, Sweetwater, Long Road',
      'BBQ, Barbecue, Pit, Smokehouse, Social, Yard, Roadhouse, Kitchen, Junction, & Sons, Company, Shack',
    ],
    ['friedChicken', 'burger', 'steak', 'drinks'],
    'allDay',
    ['low', 'mid'],
    'Brisket that goes in at midnight, served until it is gone, with a band on weekends.',
  ),
  tapas: cuisine(
    'Tapas, Wine, Small Bites, Outdoor Seating',
    [
      'Bar, Taberna, Casa, Bodega, La Barra, El Rincon, Meson, Calle, Patio, Plaza, Barrio, Mercat',
      'Paloma, Azahar, Cordel, Verano, Gallo, Romero, Naranja, Duende, Aceituna, Sombra, Feria, Espina',
    ],
    ['mezze', 'oysters', 'drinks', 'dining'],
    'late',
    ['mid', 'high'],
    'Ham carved at the bar, vermouth from the barrel, and plates that come as they are ready.',
  ),
  caribbean: cuisine(
    'Caribbean, Jamaican, Cocktails, Live Music',
    [
      'Island, Palm, Coral, Sugar Cane, Sunset, Hibiscus, Breeze, Calypso, Trade Wind, Conch, Mango, Parrot',
      'Kitchen, House, Shack, Bar, Social, Pot, Yard, Table, Spice, Porch, Cove, Grill',
    ],
    ['friedChicken', 'curry', 'drinks', 'salad'],
    'allDay',
    ['low', 'mid'],
    'Jerk from the drum, rum from nine islands, and music on the porch.',
  ),
  healthy: cuisine(
    'Healthy, Salads, Vegan Friendly, Smoothies',
    [
      'Fern, Sprout, Leaf, Green, Good, Meadow, Bright, Field, Clover, Root, Fresh, Wild',
      '& Fork, Bowl, Kitchen, Counter, & Seed, Salad Co, Plate, Garden, & Grain, Greens, Bar, Harvest',
    ],
    ['salad', 'salad', 'breakfast', 'coffee'],
    'allDay',
    ['very_low', 'low'],
    'Bowls built from what the farms send, and dressings without shortcuts.',
  ),
  cafe: cuisine(
    'Coffee, Cafe, Bakery, Brunch',
    [
      'Morning, Paper, Blue Cup, Slow, Third, Sunday, Little, North, Window, Kettle, Daily, Tin Roof',
      'Coffee, Cafe, Roasters, Press, Espresso, Coffee Bar, Pour, Bakery, Coffee House, Grounds, Crumb, Beans',
    ],
    ['coffee', 'breakfast', 'dessert', 'dining'],
    'cafe',
    ['very_low', 'low'],
    'Coffee roasted around the corner and pastry that is gone by eleven.',
  ),
  breakfast: cuisine(
    'Brunch, American Fare, Comfort Food, Family Friendly',
    [
      'Sunny, Early, Maple, Egg, Butter, Honey, Rooster, Daybreak, Yolk, Griddle, Golden, Pancake',
      'Side, Bird, Street Diner, & Toast, Kitchen, House, Room, Table, Corner, Club, Spoon, Parlor',
    ],
    ['breakfast', 'dessert', 'coffee', 'breakfast'],
    'cafe',
    ['low', 'very_low'],
    'Eggs any way, pancakes as large as the plate, and coffee that is refilled unasked.',
  ),
  dessert: cuisine(
    'Dessert, Bakery, Coffee, Family Friendly',
    [
      'Sugar, Velvet, Cherry, Whisk, Sweet, Plum, Caramel, Cloud, Vanilla, Berry, Rose, Powder',
      'Hour, & Cream, Bakeshop, Tart House, Doughnuts, Parlor, Patisserie, Studio, Room, Corner, Oven, Lane',
    ],
    ['dessert', 'dessert', 'coffee', 'dessert'],
    'allDay',
    ['very_low', 'low'],
    'Tarts, doughnuts and one very good cake, all of it made before sunrise.',
  ),
  cocktails: cuisine(
    'Cocktail Bar, Cocktails, Lounge, Live Music',
    [
      'Velvet, Midnight, Copper, Paper, Night, Hush, Amber, Gilded, Low, Back, Smoke, Second',
      'Room, Moth, Lantern, Owl, Parlor, Society, Hour, Door, Light, Mirror, Story, Fox',
    ],
    ['drinks', 'drinks', 'dining', 'mezze'],
    'late',
    ['mid', 'high'],
    'Fourteen drinks on the list, and a bartender who would rather make the fifteenth for you.',
  ),
  brewery: cuisine(
    'Brewery, Beer, GastroPub, Bar',
    [
      'Rail, Barrel, Two Rivers, Hop, Canal, Iron Bridge, Stray Dog, Lock, Granary, Tap, Copper Kettle, Mill',
      'Yard Brewing, House, Brewing, Taproom, Works, Beer Hall, & Malt, Brewhouse, Cellar, Public House, & Barley, Garden',
    ],
    ['drinks', 'burger', 'friedChicken', 'dining'],
    'late',
    ['low', 'mid'],
    'Twenty taps, half of them brewed behind the glass wall, and a kitchen that keeps up.',
  ),
} satisfies Record<string, Cuisine>;

/**
 * The keys stay exact because cuisines is checked with satisfies. An annotation as a Record with
 * string keys would widen this type to string, and a misspelled cuisine in a plan would no longer
 * fail to compile.
 */
export type CuisineName = keyof typeof cuisines;
