/*
 * Holds the main dishes of each cuisine as plain tuples of name, price in dollars, description and
 * picture kind, to be turned into records elsewhere. Typing the table by cuisine name makes the
 * compiler reject a cuisine that is left out or misspelled. The order within a list carries
 * meaning: locationMenus.ts shows the pictures of the first two dishes only and gives badges to
 * the first and the third, so moving a dish changes how it is presented. Each list has three
 * dishes, which fits those positions.
 */
import type { CuisineName } from '../cuisines';
import type { Dish } from './menuParts';

/**
 * Tapas, cocktails and brewery all point to this one array, so an edit here changes the three of
 * them, and so would sorting or pushing to it at run time. A place that should differ needs a list
 * of its own. Prices stay numbers so that each consumer can format them: the wings at 14.5 read
 * "$14.50" on a location's menu. They also name a picture that this menu leaves out, because they
 * stand third, but the item builder in menuParts.ts uses a picture at any position.
 */
const barFood: Dish[] = [
  ['Garlic Shrimp', 15, 'Sizzled in olive oil, with bread for the pan.', 'oysters'],
  ['Cheese and Charcuterie', 22, 'Three of each, with fig jam and almonds.', 'mezze'],
  ['Sticky Wings', 14.5, 'Twice fried and glazed with hot honey.', 'friedChicken'],
];

/**
 * Italian and pizza share this array in the same way. It has to be declared above the table, whose
 * initializer reads it as the module loads. Two dishes name the same picture kind without sharing
 * an image: the kind is only the folder, and the file name comes from the dish's name. Renaming a
 * dish therefore changes both its id and its image path, while changing the price or the
 * description touches neither.
 */
const pastas: Dish[] = [
  ['Tagliatelle al Ragu', 22, 'Hand-cut ribbons, six-hour beef and aged parmesan.', 'pasta'],
  ['Cacio e Pepe', 18.5, 'Pecorino and plenty of toasted pepper.', 'pasta'],
  ['Burrata and Tomatoes', 16, 'With basil oil and grilled sourdough.', 'salad'],
];

/** What each kind of place is known for. */
export const mainDishes: Record<CuisineName, Dish[]> = {
  italian: pastas,
  pizza: pastas,
  mexican: [
    ['Tacos al Pastor', 14, 'Three, with charred pineapple on fresh corn tortillas.', 'tacos'],
    ['Baja Fish Tacos', 15.5, 'Crisp cod, cabbage and chipotle crema.', 'tacos'],
    ['Chicken Mole', 21, 'In a dark sauce of chilies, almonds and cocoa.', 'curry'],
  ],
  sushi: [
    ['Nigiri Selection (8 pieces)', 32, 'The best of this morning’s market.', 'sushi'],
    ['Spicy Tuna Roll', 12.5, 'With scallion and toasted sesame.', 'sushi'],
    ['Tempura Udon', 18, 'Thick noodles in clear broth, with two prawns.', 'noodleSoup'],
  ],
  ramen: [
    ['Tonkotsu Ramen', 17.5, 'Creamy pork broth, roast belly and a soft egg.', 'noodleSoup'],
    ['Spicy Miso Ramen', 16.5, 'With sweet corn, butter and chili oil.', 'noodleSoup'],
    ['Crispy Gyoza', 9, 'Six, filled with pork and ginger.', 'dumplings'],
  ],
  chinese: [
    ['Soup Dumplings', 13, 'Eight, with black vinegar and young ginger.', 'dumplings'],
    ['Braised Beef Noodles', 17, 'Pulled by hand, in star anise broth.', 'noodleSoup'],
    ['Salt and Pepper Chicken', 16, 'Tossed with garlic and green chilies.', 'friedChicken'],
  ],
  thai: [
    ['Green Curry', 18, 'Coconut milk, baby eggplant and sweet basil.', 'curry'],
    ['Khao Soi', 19, 'Curry noodles with a crisp nest on top.', 'noodleSoup'],
    ['Papaya Salad', 12.5, 'Pounded with lime, peanuts and chili.', 'salad'],
  ],
  indian: [
    ['Butter Chicken', 19.5, 'From the tandoor, in tomato and fenugreek.', 'curry'],
    ['Black Dal', 15, 'Simmered overnight and finished with cream.', 'curry'],
    ['Tandoori Wings', 13, 'With mint chutney and red onion.', 'friedChicken'],
  ],
  newAmerican: [
    ['Skirt Steak', 34, 'With herb sauce and blistered shallots.', 'steak'],
    ['Buttermilk Chicken', 26, 'With pickles and wildflower honey.', 'friedChicken'],
    ['Market Salad', 17, 'Roasted squash, goat cheese and pumpkin seeds.', 'salad'],
  ],
  burgers: [
    ['Double Smash Burger', 12.5, 'Two patties, melted cheddar and house pickles.', 'burger'],
    ['Mushroom Swiss Burger', 13.75, 'With sweet onions on a potato roll.', 'burger'],
    ['Chicken Tenders', 10, 'Four, brined in buttermilk.', 'friedChicken'],
  ],
  steakhouse: [
    ['Dry-Aged Ribeye', 58, 'Sixteen ounces, with roasted garlic butter.', 'steak'],
    ['Filet au Poivre', 49, 'In green peppercorn cream.', 'steak'],
    ['Butcher’s Burger', 24, 'Steak trimmings, blue cheese and onion jam.', 'burger'],
  ],
  seafood: [
    ['Grilled Oysters', 21, 'Six, bubbling in seaweed butter.', 'oysters'],
    ['Linguine with Clams', 26, 'Garlic, parsley and lemon.', 'pasta'],
    ['Crab and Avocado Salad', 23, 'With pink grapefruit and chives.', 'salad'],
  ],
  mediterranean: [
    ['Chicken Shawarma Bowl', 16.5, 'Saffron rice, pickled turnips and garlic sauce.', 'curry'],
    ['Falafel Plate', 14, 'Green with herbs, over tahini and chopped salad.', 'mezze'],
    ['Lamb Kofta', 19.99, 'From the coals, with sumac onions and yogurt.', 'steak'],
  ],
  barbecue: [
    ['Smoked Brisket', 24, 'Half a pound, fourteen hours over oak.', 'steak'],
    ['Pulled Pork Sandwich', 14, 'With vinegar slaw on a soft bun.', 'burger'],
    ['Hot Chicken', 17, 'With white bread and pickles.', 'friedChicken'],
  ],
  caribbean: [
    ['Jerk Chicken', 18, 'Smoked over allspice wood, with rice and peas.', 'friedChicken'],
    ['Curry Goat', 22, 'Tender on the bone, with a warm roti.', 'curry'],
    ['Mango Slaw Bowl', 13.5, 'With sweet plantains and black beans.', 'salad'],
  ],
  healthy: [
    ['Harvest Bowl', 14.5, 'Wild rice, sweet potato, apple and almonds.', 'salad'],
    ['Kale Caesar', 13, 'With crisp chickpeas and lemon.', 'salad'],
    ['Coconut Lentil Stew', 12.5, 'With spinach and turmeric.', 'curry'],
  ],
  cafe: [
    ['Avocado Toast', 11.5, 'On seeded sourdough, with radish and chili.', 'breakfast'],
    ['Ham and Gruyere Melt', 12, 'Pressed until golden, with mustard.', 'breakfast'],
    ['Nicoise Salad', 14, 'Tuna, green beans, olives and a soft egg.', 'salad'],
  ],
  breakfast: [
    ['Eggs Benedict', 16, 'Smoked ham and lemony hollandaise.', 'breakfast'],
    ['Chicken and Waffles', 18.5, 'With maple butter.', 'friedChicken'],
    ['Short Rib Hash', 17, 'Crisp potatoes, peppers and two eggs.', 'breakfast'],
  ],
  dessert: [
    ['Warm Brownie Sundae', 11, 'Vanilla bean ice cream and salted caramel.', 'dessert'],
    ['Strawberry Shortcake', 9.5, 'With softly whipped cream.', 'dessert'],
    ['Burnt Cheesecake', 9, 'Dark on top, barely set inside.', 'dessert'],
  ],
  tapas: barFood,
  cocktails: barFood,
  brewery: barFood,
};
