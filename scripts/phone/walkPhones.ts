// Walks the roads of the given names, or all, with each bundle of these folders, in several processes.
import { readFileSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { run, stop } from '../tools.mjs';
import { roads } from './roads';

/** A process keeps the memory of the phones it has started, so each gets only a few roads. */
const ROADS_A_SHARE = 18;
/** An app that draws without end keeps its process from noticing anything. */
const LONGEST_SHARE = 30 * 60_000;
const MEMORY_A_PROCESS = 1.5e9;
/** More than there are processors, since a phone often waits for its animations. */
const PROCESSES = Math.ceil(Math.min(1.5 * availableParallelism(), totalmem() / MEMORY_A_PROCESS));

/**
 * Each phone runs the same code anew, and for seconds only. So what was compiled for one is kept for
 * the next, nothing is optimised, and the garbage is collected seldom and by the busy thread itself.
 */
const FOR_SHORT_RUNS = [
  '--no-flush-bytecode',
  '--no-opt',
  '--min-semi-space-size=64',
  '--max-semi-space-size=64',
  '--single-threaded-gc',
];

type Metadata = { fileMetadata: Record<string, { bundle: string }> };

async function walkPhones([folders = '', ...names]: string[]) {
  const unknown = names.find((name) => !roads.some((road) => road.name === name));
  if (unknown) stop(`No route, modal or road is named "${unknown}".`);
  const titles = roads
    .filter(({ name }) => names.length === 0 || names.includes(name))
    .map(({ title }) => title);

  const bundles = folders.split(',').flatMap(bundlesIn);
  const waiting = bundles.flatMap((bundle) =>
    inShares(titles).map((share) => [...bundle, ...share]),
  );

  let hasFailed = false;
  async function work() {
    for (let share = waiting.shift(); share; share = waiting.shift())
      if (!(await walkShare(share))) hasFailed = true;
  }
  await Promise.all(Array.from({ length: PROCESSES }, work));

  if (hasFailed) process.exit(1);
  const walked = names.length > 0 ? titles.join(', ') : `${titles.length} roads`;
  console.log(
    `No fault on a made-up ${bundles.map(([system]) => system).join(' and ')}: ${walked}.`,
  );
}

function bundlesIn(folder: string): [system: string, file: string][] {
  const { fileMetadata }: Metadata = JSON.parse(readFileSync(`${folder}/metadata.json`, 'utf8'));
  return Object.entries(fileMetadata).map(([system, { bundle }]) => [
    system,
    `${folder}/${bundle}`,
  ]);
}

async function walkShare(share: string[]) {
  const signal = AbortSignal.timeout(LONGEST_SHARE);
  const args = [...FOR_SHORT_RUNS, 'scripts/phone/walkShare.ts', ...share];
  const hasPassed = await run('tsx', args, { signal });
  if (signal.aborted) console.error(`✗ One of these roads never ends: ${share.join(', ')}`);
  return hasPassed;
}

/** Dealt out like cards, so that the long roads of one subject don't all fall to one process. */
function inShares(titles: string[]) {
  const length = Math.ceil(titles.length / ROADS_A_SHARE);
  return Array.from({ length }, (_, share) => titles.filter((_, at) => at % length === share));
}

walkPhones(process.argv.slice(2));
