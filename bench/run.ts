// What must stay fast, as ratios to a yardstick in the same run: absolute times differ from machine
// to machine. "--short" only shows that everything can be measured; no time decides over pass or fail.
import { existsSync } from 'node:fs';
import { provideChromium } from '../scripts/chromium.mjs';
import { buildWeb, stop } from '../scripts/tools.mjs';
import { measureBrowser } from './browser';
import { measureCatalog } from './catalog';

async function main() {
  const isShort = process.argv.includes('--short');
  const size = isShort ? { locations: 500, brands: 300 } : { locations: 10_000, brands: 3000 };
  const rounds = isShort ? 2 : 9;

  const results = await measureCatalog(size, rounds);
  if (!provideChromium()) stop('The rest needs Chromium: install it, or name it in CHROMIUM.');
  if (!isShort || !existsSync('dist/web')) await buildWeb();
  results.push(...(await measureBrowser(size, rounds)));

  console.table(
    results.map(({ what, value, milliseconds, yardstick, aim }) => ({
      what,
      'held against': yardstick,
      measured: Number(value.toFixed(2)),
      aim,
      ms: milliseconds && Number(milliseconds.toFixed(1)),
    })),
  );
}

main().then(
  () => process.exit(),
  (error) => {
    console.error(error);
    process.exit(1);
  },
);
