// What must stay fast. `npm run bench` takes every measure in measures/, `npm run bench -- name` those
// named. Times are processor time, mostly as a ratio to a yardstick in the same run, and only told;
// a count above its aim fails the run. "--short" takes few rounds on a small catalog.
import { fork } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { parseArgs } from 'node:util';
import { buildWeb } from '../scripts/builds.mjs';
import { provideChromium } from '../scripts/chromium.mjs';
import { root, stop } from '../scripts/tools.mjs';
import { type Figure, median, type Scale } from './measure';

const folder = join(__dirname, 'measures');
const longest = ['closedScreens', 'exploreMap', 'longHistory', 'signInStart', 'successRestaurants'];
const full: Scale = { size: { locations: 10_000, brands: 3000 }, rounds: 7 };
const short = (name: string): Scale => ({
  size: { locations: 500, brands: 300 },
  rounds: needsBrowser(name) ? 1 : 3,
});

async function main() {
  const { values: options, positionals: asked } = parseArgs({
    options: { short: { type: 'boolean' }, built: { type: 'boolean' } },
    allowPositionals: true,
  });
  const known = readdirSync(folder).map((file) => basename(file, '.ts'));
  if (asked.some((name) => !known.includes(name))) stop(`The measures are: ${known.join(', ')}.`);
  const waiting = (asked.length > 0 ? asked : known).toSorted(
    (one, other) => effort(other) - effort(one),
  );

  if (waiting.some(needsBrowser)) {
    if (!provideChromium()) stop('This needs Chromium: install it, or name it in CHROMIUM.');
    const isBuilt = options.built && existsSync(`${root}dist/web`);
    if (!isBuilt && !(await buildWeb()))
      stop('The app could not be built: see the messages above.');
  }

  const failed: string[] = [];
  // A measure keeps about one processor busy. Where the times matter, as many are left free.
  const lanes = Math.ceil(availableParallelism() / (options.short ? 1 : 2));
  const work = async () => {
    for (let name = waiting.shift(); name; name = waiting.shift()) {
      const startedAt = Date.now();
      const figures = await take(name, options.short ? short(name) : full);
      const lines = figures?.flatMap((figure) => describe(figure, options.short));
      const title = `${name}, in ${Math.round((Date.now() - startedAt) / 1000)} s`;
      console.log(['', title, ...(lines ?? ['  FAILED: see the messages above'])].join('\n'));
      if (!figures || figures.some(fails)) failed.push(name);
    }
  };
  await Promise.all(Array.from({ length: lanes }, work));
  if (failed.length > 0) stop(`\nFailed: ${failed.join(', ')}`);
}

const needsBrowser = (name: string) =>
  readFileSync(join(folder, `${name}.ts`), 'utf8').includes("from '../browser'");

/** The long measures go first, so that none is left to run alone at the end. */
const effort = (name: string) => Number(longest.includes(name)) + Number(needsBrowser(name));

/** Nothing when the measure broke down. */
const take = (name: string, scale: Scale) =>
  new Promise<Figure[] | undefined>((resolve) => {
    let figures: Figure[] | undefined;
    fork(join(__dirname, 'runOne.ts'), [name, JSON.stringify(scale)], {
      cwd: root,
      serialization: 'advanced',
      timeout: 1_200_000,
    })
      .on('message', (message: Figure[]) => {
        figures = message;
      })
      .on('close', () => resolve(figures));
  });

const meetsAim = ({ values, atMost }: Figure) => median(values) <= atMost;
const fails = (figure: Figure) => figure.unit === 'count' && !meetsAim(figure);

const digits = (value: number) => (value >= 100 ? Math.round(value) : Number(value.toPrecision(3)));

function describe(figure: Figure, isShort = false): string[] {
  const { what, unit, values, atMost, yardstick } = figure;
  const measured = `${digits(median(values))}${unit === 'count' ? '' : ` ${unit}`}`;
  const range = `${digits(Math.min(...values))} to ${digits(Math.max(...values))}`;
  // The aims of the times are set for the whole catalog.
  const isMissed = !isShort && !meetsAim(figure);
  const verdict = fails(figure) ? ': FAILED' : isMissed ? ': MISSED' : '';
  return [
    `  ${what}`,
    `    ${measured} (${range}), aim at most ${atMost}${verdict}`,
    ...(yardstick
      ? [
          `    ${digits(yardstick.own)} ms against ${digits(yardstick.other)} ms for ${yardstick.what}`,
        ]
      : []),
  ];
}

main();
