import { dishes } from './drawings/dishes';
import { burger, drinks } from './drawings/glasses';
import { icons, logo, wordmark } from './drawings/logos';
import { portrait, receipt } from './drawings/people';
import { dining, front } from './drawings/places';
import { at, gradients } from './drawings/shapes';
import { setting, tabletop } from './drawings/tables';
import { createRandom, type Random } from './random';

/** What a picture shows, and how much of it: the length of the picture's shorter side. */
type Scene = { drawing: string; side: number; middle?: [number, number] };

type DishKind = keyof typeof dishes;
export type PictureKind = DishKind | keyof typeof scenes;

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

function dish(random: Random, kind: DishKind): Scene {
  const turn = random.between(-24, 24);
  const table = tabletop(random) + setting(random, hands[kind] ?? 'cutlery');
  return {
    drawing: at(random.between(-16, 16), random.between(-8, 8), table + dishes[kind](random), turn),
    side: random.between(182, 222),
  };
}

/** "iron-and-ember" is Iron & Ember, written as a picture's text must be. */
const nameOf = (slug: string) =>
  slug
    .replaceAll(/[^\w-]/g, '')
    .replace(/(^|-)(\w)/g, (_, gap, letter) => (gap && ' ') + letter.toUpperCase())
    .replace(' And ', ' &amp; ');

const scenes = {
  burger: (random: Random): Scene => ({ drawing: burger(random), side: 210, middle: [26, 0] }),
  drinks: (random: Random): Scene => ({ drawing: drinks(random), side: 236, middle: [0, -8] }),
  dining: (random: Random): Scene => ({ drawing: dining(random), side: 270, middle: [0, 24] }),
  front: (random: Random, slug: string): Scene => ({
    drawing: front(random, nameOf(slug)),
    side: 290,
    middle: [0, -16],
  }),
  people: (random: Random): Scene => ({ drawing: portrait(random), side: 176, middle: [0, 2] }),
  receipt: (random: Random, place: string): Scene => ({
    drawing: receipt(random, place),
    side: 236,
  }),
  icon: (_: Random, name: string): Scene => ({
    drawing: icons[name] ?? icons.star ?? '',
    side: 24,
    middle: [12, 12],
  }),
};

/**
 * The picture at a path of the CDN: "pizza/blue-heron-1.jpg", "logo/blue-heron/dark.png". The same
 * path always gives the same picture; one that names nothing known gives some dish.
 */
export function drawPicture(path: string, transform = ''): string {
  const [kind = '', subject = '', theme = ''] = path.replace(/\.\w+$/, '').split('/');
  const random = createRandom(`${kind}/${subject}`);
  const side = (name: string) => Number(new RegExp(`\\b${name}_(\\d+)`).exec(transform)?.[1]);

  const height = side('h') || 400;
  if (kind === 'logo' && !side('w') && side('h')) {
    const name = nameOf(subject);
    const width = subject.length * 32 + 40;
    return svg(
      [(width * height) / 100, height],
      [-width / 2, -50, width, 100],
      wordmark(random, name, theme),
    );
  }
  const width = side('w') || (kind === 'logo' ? height : height * 1.5);
  const scene = sceneOf(random, kind, subject, theme);
  const scale = scene.side / Math.min(width, height);
  const [x, y] = scene.middle ?? [0, 0];
  const seen = [width * scale, height * scale] as const;
  return svg([width, height], [x - seen[0] / 2, y - seen[1] / 2, ...seen], scene.drawing);
}

function sceneOf(random: Random, kind: string, subject: string, theme: string): Scene {
  if (kind === 'logo') return { drawing: logo(random, nameOf(subject), theme), side: 150 };
  if (kind in scenes) return scenes[kind as keyof typeof scenes](random, subject);
  const known =
    kind in dishes ? (kind as DishKind) : random.pick(Object.keys(dishes) as DishKind[]);
  return dish(random, known);
}

const svg = ([width, height]: number[], seen: number[], drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${seen.map((value) => value.toFixed(1)).join(' ')}">${gradients}${drawing}</svg>`;
