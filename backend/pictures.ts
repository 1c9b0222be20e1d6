import { dishes } from './drawings/dishes';
import { burger, drinks } from './drawings/glasses';
import { icons } from './drawings/icons';
import { logo, wideLogo } from './drawings/logos';
import { type DishKind, meal } from './drawings/meals';
import { portrait, receipt } from './drawings/people';
import { dining, front } from './drawings/places';
import { gradients, type Scene } from './drawings/shapes';
import { createRandom, type Random } from './random';

export type PictureKind = DishKind | keyof typeof scenes;

/** "iron-and-ember" is Iron & Ember. */
const nameOf = (slug: string) =>
  slug
    .replaceAll(/[^\w-]/g, '')
    .replace(/(^|-)(\w)/g, (_, gap, letter) => (gap && ' ') + letter.toUpperCase())
    .replace(' And ', ' & ');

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
 * The picture at a path of the CDN: "pizza/blue-heron-1.jpg", "logo/blue-heron/dark/oysters.png".
 * The same path always gives the same picture; one that names nothing known gives some dish.
 */
export function drawPicture(path: string, transform = ''): string {
  const [kind = '', subject = '', theme = '', speciality = ''] = path
    .replace(/\.\w+$/, '')
    .split('/');
  const random = createRandom(`${kind}/${subject}`);
  const side = (name: string) => Number(new RegExp(`\\b${name}_(\\d+)`).exec(transform)?.[1]);

  const height = side('h') || 400;
  const brand = { name: nameOf(subject), theme, dish: speciality };
  if (kind === 'logo' && !side('w') && side('h')) {
    const { drawing, width } = wideLogo(random, brand);
    return svg([(width * height) / 100, height], [-width / 2, -50, width, 100], drawing);
  }
  const isSquare = kind === 'logo' || kind === 'icon';
  const width = side('w') || (isSquare ? height : height * 1.5);
  const scene: Scene =
    kind === 'logo' ? { drawing: logo(random, brand), side: 150 } : sceneOf(random, kind, subject);
  const scale = scene.side / Math.min(width, height);
  const [x, y] = scene.middle ?? [0, 0];
  const seen = [width * scale, height * scale] as const;
  return svg([width, height], [x - seen[0] / 2, y - seen[1] / 2, ...seen], scene.drawing);
}

function sceneOf(random: Random, kind: string, subject: string): Scene {
  if (kind in scenes) return scenes[kind as keyof typeof scenes](random, subject);
  const known =
    kind in dishes ? (kind as DishKind) : random.pick(Object.keys(dishes) as DishKind[]);
  return meal(random, known);
}

const svg = ([width, height]: number[], seen: number[], drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${seen.map((value) => value.toFixed(1)).join(' ')}">${gradients}${drawing}</svg>`;
