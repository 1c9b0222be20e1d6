/*
 * Composes one dish on a laid table. Table, dish and cover are drawn first, in that order, from
 * one random source, and one of three framings then layers them and sets how much of the picture
 * shows. The dish is added last, so it lies over everything else.
 */
import type { Random } from '../random';
import { dishes } from './dishes';
import { at, type Scene } from './shapes';
import { glass, sauce, setting, tabletop } from './tables';

export type DishKind = keyof typeof dishes;

/**
 * Kinds left out here get cutlery. With 'none' the setting still lays a napkin, just nothing to
 * eat with.
 */
const hands: Partial<Record<DishKind, 'chopsticks' | 'none'>> = {
  noodleSoup: 'chopsticks',
  sushi: 'chopsticks',
  dumplings: 'chopsticks',
  pizza: 'none',
  tacos: 'none',
  coffee: 'none',
  dessert: 'none',
  friedChicken: 'none',
  mezze: 'none',
  oysters: 'none',
};

/** What is ordered with a dish. */
const companions: Record<DishKind, DishKind[]> = {
  pizza: ['salad', 'pasta', 'pizza'],
  pasta: ['salad', 'pizza', 'mezze'],
  noodleSoup: ['dumplings', 'noodleSoup', 'sushi'],
  sushi: ['noodleSoup', 'dumplings', 'salad'],
  tacos: ['salad', 'tacos', 'mezze'],
  salad: ['mezze', 'breakfast', 'salad'],
  steak: ['salad', 'oysters', 'pasta'],
  curry: ['curry', 'salad', 'mezze'],
  dumplings: ['noodleSoup', 'dumplings', 'salad'],
  coffee: ['dessert', 'breakfast', 'dessert'],
  dessert: ['coffee', 'dessert', 'coffee'],
  oysters: ['salad', 'pasta', 'mezze'],
  friedChicken: ['salad', 'tacos', 'steak'],
  mezze: ['salad', 'oysters', 'mezze'],
  breakfast: ['coffee', 'dessert', 'salad'],
};

const PLACES_AROUND = [
  [-182, -62],
  [172, -84],
  [160, 112],
];

/** A dish is seen in one of three ways, so that two restaurants side by side don't look the same. */
export function meal(random: Random, kind: DishKind): Scene {
  const table = tabletop(random);
  const served = dishes[kind](random);
  const cover = setting(random, hands[kind] ?? 'cutlery');
  const hand = random.pick([-1, 1]);

  const alone = (): Scene => ({ drawing: table + cover + served, side: random.between(200, 236) });
  const close = (): Scene => ({
    drawing: table + cover + served,
    side: random.between(146, 166),
    middle: [hand * 34, random.between(-18, 18)],
  });
  const shared = (): Scene => {
    const others = random.shuffle(companions[kind]).map((other, index) => {
      // A hand of -1 mirrors the places: (-182, -62) becomes (182, -62). A fourth companion would
      // have no place and land in the middle, under the dish.
      const [x = 0, y = 0] = PLACES_AROUND[index] ?? [];
      return at(hand * x, y, dishes[other](random), random.between(-30, 30), 0.74);
    });
    const drinks = at(hand * -138, 96, glass(random)) + at(hand * 22, -150, sauce(random));
    return { drawing: table + others.join('') + drinks + served, side: 280 };
  };
  // Listing shared twice doubles its chance. Only the picked framing runs, so companions are drawn
  // just when they show.
  const scene = random.pick([alone, close, shared, shared])();
  // The turn is around the dish. A middle set by close is passed on as it was, not turned along.
  return { ...scene, drawing: at(0, 0, scene.drawing, random.between(-20, 20)) };
}
