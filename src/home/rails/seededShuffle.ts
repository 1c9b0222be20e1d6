// Every device has to arrive at the same order for the same seed. The products reach 2^47: plain
// numbers hold them exactly, where a bit operation would cut them to 32 bits.

type Seed = number | string;

const MODULUS = 2_147_483_647;
const MULTIPLIER = 48_271;

function hash(text: string) {
  let value = 0;
  for (let at = 0; at < text.length; at += 1) value = (value * 31 + text.charCodeAt(at)) % MODULUS;
  return value;
}

/** The generator's first state. It is never 0, from where it wouldn't move. */
export const normalizeSeed = (seed: Seed): number =>
  (typeof seed === 'string' ? hash(seed) : Math.abs(Math.floor(seed)) % MODULUS) || 1;

/** Draws numbers from 0 up to, but not including, 1. */
export function getSeededRandom(seed: Seed): () => number {
  let state = normalizeSeed(seed);
  return () => {
    state = (state * MULTIPLIER) % MODULUS;
    return (state - 1) / (MODULUS - 1);
  };
}

export function shuffleWithSeed<Item>(items: readonly Item[], seed: Seed): Item[] {
  const shuffled = [...items];
  const random = getSeededRandom(seed);
  for (let last = shuffled.length - 1; last > 0; last -= 1) {
    const other = Math.floor(random() * (last + 1));
    const displaced = shuffled.splice(other, 1, ...shuffled.slice(last, last + 1));
    shuffled.splice(last, 1, ...displaced);
  }
  return shuffled;
}

/** Shuffles the first so many items. The others follow as they were. */
export function shuffleTopItems<Item>(items: readonly Item[], count: number, seed: Seed): Item[] {
  const top = Math.max(count, 0);
  return [...shuffleWithSeed(items.slice(0, top), seed), ...items.slice(top)];
}
