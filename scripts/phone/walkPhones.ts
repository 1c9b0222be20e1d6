// Walks the roads of the given names, or all, with each bundle of a folder, in several processes.
import { readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { run, stop } from '../tools.mjs';
import { roads } from './roads';

/** A process keeps the memory of the phones it has started, so each gets only a few roads. */
const ROADS_A_SHARE = 16;
const PROCESSES = Math.min(6, availableParallelism());

type Metadata = { fileMetadata: Record<string, { bundle: string }> };

async function walkPhones([folder, ...names]: string[]) {
  const unknown = names.find((name) => !roads.some((road) => road.name === name));
  if (unknown) stop(`No route, modal or road is named "${unknown}".`);
  const titles = roads
    .filter(({ name }) => names.length === 0 || names.includes(name))
    .map(({ title }) => title);

  const { fileMetadata }: Metadata = JSON.parse(readFileSync(`${folder}/metadata.json`, 'utf8'));
  const waiting = Object.entries(fileMetadata).flatMap(([system, { bundle }]) =>
    inShares(titles).map((share) => [system, `${folder}/${bundle}`, ...share]),
  );

  let hasFailed = false;
  async function work() {
    for (let share = waiting.shift(); share; share = waiting.shift())
      if (!(await run('tsx', ['scripts/phone/walkShare.ts', ...share]))) hasFailed = true;
  }
  await Promise.all(Array.from({ length: PROCESSES }, work));

  if (hasFailed) process.exit(1);
  const walked = names.length > 0 ? titles.join(', ') : `${titles.length} roads`;
  console.log(`No fault on a made-up ${Object.keys(fileMetadata).join(' and ')}: ${walked}.`);
}

const inShares = (titles: string[]) =>
  Array.from({ length: Math.ceil(titles.length / ROADS_A_SHARE) }, (_, index) =>
    titles.slice(index * ROADS_A_SHARE, (index + 1) * ROADS_A_SHARE),
  );

walkPhones(process.argv.slice(2));
